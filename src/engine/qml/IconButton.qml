import QtQuick
import Look

// A round button with one symbol.
Touchable {
    id: root

    property string icon
    property color color: Theme.text
    property color plate: Theme.raised

    width: Theme.touch; height: Theme.touch

    Plate {
        anchors.centerIn: parent
        width: 64; height: 64; radius: 32
        color: root.pressed ? Qt.darker(root.plate, 1.25) : root.hovered ? Qt.lighter(root.plate, 1.15) : root.plate
        edge: 2
        edgeColor: root.activeFocus ? Theme.text : Theme.edge

        Icon {
            anchors.centerIn: parent
            name: root.icon
            size: 38
            color: root.interactable ? root.color : Theme.textFaint
        }
    }
}
