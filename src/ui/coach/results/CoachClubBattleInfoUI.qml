import QtQuick
import Look

// The opponent: its coach with his formation and tactic, and its best footballer.
Dialog {
    id: root

    property string starPosition
    property int starStrength

    accent: Theme.gold

    Item {
        width: parent.width; height: 72
        Picture { id: clubIcon; width: 64; height: 64 }
        Column {
            x: 84
            width: parent.width - x
            Caption { id: coachName; width: parent.width; Squeeze.room: width; height: 40; rank: "strong" }
            Row {
                spacing: 8
                Caption { height: 30; rank: "small"; text: "Knows his formation:" }
                Caption { id: coachLevel; height: 30; rank: "small"; font.bold: true; color: Theme.gold }
            }
        }
    }
    Row {
        width: parent.width
        spacing: 20
        Picture { id: formationIcon; width: 176; height: 176 }
        Column {
            width: parent.width - 196
            anchors.verticalCenter: parent.verticalCenter
            spacing: 4
            Caption { rank: "small"; text: "Tactics" }
            Caption { id: tacticText; width: parent.width; rank: "strong"; wrapMode: Text.WordWrap }
        }
    }
    Card {
        width: parent.width; height: 104
        accent: Theme.gold
        Picture { id: starFace; x: 16; anchors.verticalCenter: parent.verticalCenter; width: 76; height: 76 }
        Column {
            x: 110; anchors.verticalCenter: parent.verticalCenter
            width: parent.width - x - 60
            Caption { id: starText; width: parent.width; Squeeze.room: width; height: 40; rank: "strong" }
            Caption { visible: root.starPosition; width: parent.width; height: 30; rank: "small"; text: qsTr("%1 · Strength %2").arg(root.starPosition).arg(root.starStrength) }
        }
        Icon { anchors { right: parent.right; rightMargin: 16 } height: parent.height; name: "star"; size: 44; color: Theme.gold }
    }

    buttons: ActionButton { id: btn; text: "We shall see"; enterKey: true }
}
