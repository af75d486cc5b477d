import QtQuick
import Look

// Names the rows below it in a list, with a word at the other end.
Item {
    property alias title: heading.text
    property bool isGroup: false // its title is a letter
    property alias note: noteText.text

    width: parent ? parent.width : 640
    height: 48

    Heading { id: heading; anchors.bottom: parent.bottom; width: parent.width - noteText.width }
    Caption { visible: parent.isGroup; x: 60; anchors.bottom: parent.bottom; height: 44; rank: "strong"; text: "group" }
    Caption { id: noteText; anchors { right: parent.right; rightMargin: 18; bottom: parent.bottom } height: 44; rank: "small" }
}
