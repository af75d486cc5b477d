import QtQuick
import Look

// A bottle on the shelf: how strong, for how long, and what it costs.
Card {
    id: root

    property bool active: false // he is taking it

    width: parent ? parent.width : 640
    height: 140
    accent: active ? Theme.own : "transparent"

    Picture { id: icon; x: 18; width: 108; height: 126; anchors.verticalCenter: parent.verticalCenter }
    Column {
        anchors { left: icon.right; leftMargin: 18; right: buyBtn.left; rightMargin: 12; verticalCenter: parent.verticalCenter }
        spacing: 4
        Caption { id: nameText; width: parent.width; rank: "strong"; font.capitalization: Font.Capitalize }
        Caption { id: buffText; width: parent.width; font.bold: true; color: Theme.good }
        Caption { id: battleText; width: parent.width; rank: "small" }
    }
    ActionButton {
        id: buyBtn
        anchors { right: parent.right; rightMargin: 18; verticalCenter: parent.verticalCenter }
        width: 170
        picture: "Sprites/Mark/diamond"
    }
}
