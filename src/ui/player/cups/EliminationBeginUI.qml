import QtQuick
import Look

Splash {
    picture: "Sprites/Splash/knockout"
    title: "Knockouts"
    text: "From here on one bad evening is enough. So is one good one."
}
