import QtQuick
import Look

Splash {
    scene: "knockout"
    title: "Knockouts"
    text: "From here on one bad evening is enough. So is one good one."
    sound: ""
}
