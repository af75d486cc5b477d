import QtQuick
import Look

// A round button with one symbol.
Touchable {
    id: root

    property string icon // a screen reader reads this name, unless there is a `label`
    property color color: Theme.text
    property color plate: Theme.raised
    property bool news: false

    ring: false
    width: Theme.touch; height: Theme.touch
    label: icon.replace(/_/g, " ")

    Plate {
        anchors.centerIn: parent
        width: 64; height: 64; radius: 32
        color: !root.interactable ? Theme.buttons.off.top : root.pressed ? Qt.darker(root.plate, 1.25) : root.hovered ? Qt.lighter(root.plate, 1.15) : root.plate
        edge: root.found ? 3 : 2
        edgeColor: root.found ? Theme.text : Theme.edge

        Icon {
            anchors.centerIn: parent
            name: root.icon
            size: 38
            color: root.interactable ? root.color : Theme.textFaint
        }
        Badge { id: badge; visible: root.news; anchors { right: parent.right; top: parent.top; rightMargin: -4; topMargin: -4 } }
    }
}
