import QtQuick
import Look

// The texts of a great moment, at the lower end of its picture. They appear one after another; the
// last line says how to go on.
Column {
    id: root

    default property alias lines: lines.data
    property alias way: wayText.text // what a press does

    anchors {
        left: parent.left; right: parent.right; bottom: parent.bottom
        margins: 48; bottomMargin: parent.height * 0.06 + Math.max(parent.height - 1280, 0) * 0.3
    }
    spacing: 28

    Column {
        id: lines
        readonly property bool spoken: true // RevealTransition shows the lines one by one
        width: parent.width
        spacing: 18
    }
    Caption { id: wayText; anchors.horizontalCenter: parent.horizontalCenter; rank: "small"; text: "Click to go on" }
}
