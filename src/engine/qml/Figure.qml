import QtQuick
import Look

// A number that matters, with its name below it.
Item {
    id: root

    property string text
    property string label
    property color color: Theme.text
    readonly property real numberWidth: number.contentWidth

    implicitWidth: 150; implicitHeight: 84

    Caption {
        id: number
        anchors { left: parent.left; right: parent.right; top: parent.top }
        height: 50
        rank: "title"
        text: root.text
        color: root.color
        horizontalAlignment: Text.AlignHCenter
    }
    Caption {
        anchors { left: parent.left; right: parent.right; bottom: parent.bottom }
        rank: "tiny"
        text: root.label
        horizontalAlignment: Text.AlignHCenter
    }
}
