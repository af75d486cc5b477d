import QtQuick
import Look

LargeDialog {
    id: root

    property bool isWorldCup: false
    property bool isIn: true // the player's side has reached the knockout rounds

    accent: isWorldCup ? Theme.worldCup : Theme.continental

    Row {
        anchors.horizontalCenter: parent.horizontalCenter
        spacing: Theme.gap

        Picture { width: 112; height: 112; picture: "Sprites/HonorIcon/" + (root.isWorldCup ? 201 : 102) }
        Paragraph { id: matchTimeText; anchors.verticalCenter: parent.verticalCenter; width: 340; rank: "strong"; horizontalAlignment: Text.AlignLeft }
    }
    Column { id: itemList; width: parent.width; spacing: 4 }

    buttons: ActionButton { id: confirmBtn; text: root.isIn ? qsTr("Bring them on") : qsTr("All right"); enterKey: true }
}
