import QtQuick
import Look

LargeDialog {
    id: root

    property string letter
    property bool isWorldCup: false

    accent: isWorldCup ? Theme.worldCup : Theme.continental

    Row {
        width: parent.width
        spacing: Theme.gap

        Plate {
            id: letterPlate
            width: 120; height: 120; radius: Theme.round
            color: Theme.deep(root.accent, 0.6); toColor: Theme.deep(root.accent, 0.45); edgeColor: root.accent; edge: 3
            Caption { anchors.fill: parent; rank: "huge"; text: root.letter; horizontalAlignment: Text.AlignHCenter }
        }
        Column {
            width: parent.width - letterPlate.width - cup.width - 2 * parent.spacing
            anchors.verticalCenter: parent.verticalCenter
            spacing: 8
            Paragraph { id: groupText; rank: "strong"; horizontalAlignment: Text.AlignLeft }
        }
        Picture { id: cup; width: 120; height: 120; picture: "Sprites/HonorIcon/" + (root.isWorldCup ? 201 : 102) }
    }
    Paragraph { id: groupClubsName; rank: "small" }
    Column { id: courseItemList; width: parent.width; spacing: 4 }

    buttons: ActionButton { id: confirmBtn; text: "Let them come"; enterKey: true }
}
