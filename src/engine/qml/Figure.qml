import QtQuick
import Look

// A number that matters, with its name below it.
Item {
    id: root

    property string text
    property string label
    property color color: Theme.text
    property bool wraps // a long name gets a second line, and the figure becomes higher
    readonly property string spoken: label ? label + ": " + text : text // what a screen reader says
    readonly property real numberWidth: number.contentWidth

    implicitWidth: 150; implicitHeight: name.lineCount > 1 ? 50 + name.implicitHeight : 84

    Caption {
        id: number
        anchors { left: parent.left; right: parent.right; top: parent.top }
        height: 50
        rank: "title"
        text: root.text
        spoken: root.spoken
        color: root.color
        horizontalAlignment: Text.AlignHCenter
    }
    Caption {
        id: name
        anchors { left: parent.left; right: parent.right; bottom: parent.bottom }
        Squeeze.room: root.wraps ? 0 : width - 6 // keeps it from the name of the next figure
        rank: "tiny"
        text: root.label
        Accessible.ignored: true
        wrapMode: root.wraps && words.advanceWidth > width ? Text.WordWrap : Text.NoWrap
        horizontalAlignment: Text.AlignHCenter

        TextMetrics { id: words; font: name.font; text: root.label }
    }
}
