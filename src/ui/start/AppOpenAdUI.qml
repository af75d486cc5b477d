import QtQuick
import Look

Overlay {
    Accessible.name: "Kickvale"

    exit: FadeOutTransition { duration: 0.15 }

    Backdrop { place: "stadium"; dim: 0.25 }
    MouseArea { anchors.fill: parent }
    Title {}
}
