import QtQuick
import Look

Splash {
    scene: "shop"
    title: "Psst"
    text: "A new season, and the chemist behind the stadium has restocked. His potions make a match teach you more."
}
