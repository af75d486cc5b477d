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
        anchors { left: parent.left; right: parent.right; bottom: parent.bottom; leftMargin: 4; rightMargin: 4 } // keeps it from the name of the next figure
        Squeeze.room: width
        rank: "tiny"
        text: root.label
        Accessible.ignored: true
        maximumLineCount: root.wraps && words.advanceWidth > root.width ? 2 : 1
        wrapMode: maximumLineCount > 1 ? Text.WordWrap : Text.NoWrap
        horizontalAlignment: Text.AlignHCenter

        TextMetrics { id: words; font { family: Theme.letters; pixelSize: Theme.tiny } text: root.label }
    }
}
