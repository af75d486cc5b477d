import QtQuick
import Look

// The present season, with the footballer's portrait. Its figures name the columns of the table below it.
Card {
    id: root

    property alias portrait: portrait.picture
    property alias side: portrait.side
    property alias name: nameText.text
    property bool keeper: false

    width: parent ? parent.width : 632
    height: 236
    accent: Theme.gold

    Item {
        width: parent.width; height: 136
        Bust { id: portrait }
        Column {
            anchors { left: portrait.right; leftMargin: 8; right: parent.right; rightMargin: 16; verticalCenter: parent.verticalCenter }
            Caption { id: nameText; width: parent.width; height: 46; rank: "title" }
            Caption { id: yearText; width: parent.width; height: 38; rank: "strong"; color: Theme.gold }
            Row {
                visible: clubText.text
                width: parent.width
                spacing: 10
                Picture { id: clubIcon; visible: picture; width: 36; height: 36 }
                Caption { id: clubText; width: parent.width - x; Squeeze.room: width; height: 36; rank: "small"; color: Theme.text }
            }
        }
    }
    EvenRow {
        x: 8; y: 144
        width: parent.width - 2 * x
        Figure { id: gameText; label: "Matches" }
        Figure { id: substituteText; label: "As a sub" }
        Figure { id: mvpText; label: "Star man" }
        Figure { id: goalText; visible: !root.keeper; label: "Goals"; color: Theme.gold }
        Figure { id: assistText; visible: !root.keeper; label: "Assists"; color: Theme.gold }
        Figure { id: stealText; visible: !root.keeper; label: "Tackles"; color: Theme.gold }
        Figure { id: blockText; visible: root.keeper; label: "Saves"; color: Theme.gold }
        Figure { id: zeroKeeperText; visible: root.keeper; label: "Clean sheets"; color: Theme.gold }
    }
}
