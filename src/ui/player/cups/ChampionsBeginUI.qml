import QtQuick
import Look

Splash {
    picture: "Sprites/Splash/continental"
    title: "The Continental Cup"
    text: "Thirty-two clubs, one cup, and your name on a team sheet."
}
