import QtQuick
import Look

// The result of a course: its experience, and the level before and after.
Card {
    property alias ability: name.text
    property alias exp: gain.text
    property alias before: old.text
    property alias after: now.text

    width: parent ? parent.width : 600
    height: 170
    accent: Theme.good

    Caption { id: name; x: 20; y: 16; width: parent.width * 0.6; rank: "strong" }
    Caption { id: gain; anchors { right: parent.right; rightMargin: 20 } y: 16; height: name.height; rank: "strong"; color: Theme.good }
    Row {
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 22 }
        spacing: 28
        Caption { id: old; height: 60; rank: "title"; color: Theme.textSoft }
        Icon { height: 60; name: "arrow_forward"; color: Theme.gold }
        Caption { id: now; height: 60; rank: "title"; color: Theme.good }
    }
}
