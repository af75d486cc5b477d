import QtQuick
import Look

// A heading for the rows below it in a list, with a note at the right end.
Item {
    id: root

    property string title
    property string note
    property bool isGroup: false // the title is the group's letter

    width: parent ? parent.width : 640
    height: 48

    Heading { anchors.bottom: parent.bottom }
    Row {
        x: 20; anchors.bottom: parent.bottom
        spacing: 8
        Caption { visible: root.isGroup; height: 44; rank: "strong"; text: "Group" }
        Caption { width: Math.min(implicitWidth, root.width - noteText.width - 48); height: 44; rank: "strong"; text: root.title }
    }
    Caption { id: noteText; anchors { right: parent.right; rightMargin: 18; bottom: parent.bottom } height: 44; rank: "small"; text: root.note }
}
