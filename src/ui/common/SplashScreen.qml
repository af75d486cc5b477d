import QtQuick
import Look

Rectangle {
    anchors.fill: parent
    color: Theme.night

    Backdrop { id: background; place: "stadium"; dim: 0 }
    Title {}
}
