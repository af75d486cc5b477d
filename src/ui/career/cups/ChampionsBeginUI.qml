import QtQuick
import Look

Splash {
    scene: "continental"
    thing: "Sprites/HonorIcon/102"
    title: "Continental Cup"
    text: "Thirty-two clubs, one cup, and your name on a team sheet."
    sound: ""
}
