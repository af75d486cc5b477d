import QtQuick
import Look

ResultSheet {
    id: root

    property bool idle: false // the footballer has not played
    readonly property bool isTall: height > 1200

    place: "stage"

    // The footballer's portrait. It fills the room if no abilities are shown.
    Item {
        id: hero

        readonly property bool isAlone: !abilityGo.visible

        width: parent.width; height: !isAlone ? root.isTall ? 200 : 132 : parent.height - counts.height - 12
        Picture { // the world cup
            readonly property real room: words.y - 24
            visible: hero.isAlone && room > 160
            anchors.horizontalCenter: parent.horizontalCenter
            y: 8; width: Math.min(room, 420); height: width
            picture: "Sprites/HonorIcon/201"
        }
        Picture {
            id: portrait
            x: hero.isAlone ? (parent.width - width) / 2 : 0
            y: parent.height + 14 - height // the portrait stands on the card with the figures
            width: hero.isAlone ? Math.min(parent.height - words.height - 20, 480) : parent.height + 30; height: width
        }
        Column {
            id: words
            x: hero.isAlone ? 0 : portrait.width + 24
            y: hero.isAlone ? portrait.y - height : (parent.height - height) / 2
            width: parent.width - x
            Caption { id: nameText; width: parent.width; height: 60; rank: "huge"; font.pixelSize: 46; horizontalAlignment: hero.isAlone ? Text.AlignHCenter : Text.AlignLeft }
            Row {
                x: hero.isAlone ? (parent.width - width) / 2 : 0
                visible: !root.idle
                spacing: 10
                Caption { id: playingCountText; height: 46; rank: "title"; color: Theme.gold }
                Caption { height: 46; color: Theme.text; text: "matches" }
                Caption { visible: root.competition === "league"; height: 46; text: "· " + qsTr("League") } // without cups
            }
        }
    }
    Card {
        visible: root.idle
        anchors { fill: counts }
        accent: Theme.gold
        Paragraph {
            height: parent.height; anchors.centerIn: parent; width: parent.width - 80; rank: "strong"; font.bold: false
            verticalAlignment: Text.AlignVCenter; text: "Not a minute. At least your boots are as good as new."
        }
    }
    Column {
        id: counts
        opacity: root.idle ? 0 : 1
        anchors { top: hero.bottom; topMargin: 12 }
        width: parent.width
        spacing: 12

        Card {
            width: parent.width; height: 108
            accent: Theme.gold
            EvenRow {
                anchors { fill: parent; margins: 12 }
                Figure { id: goalText; label: "Goals"; color: Theme.gold }
                Figure { id: assistsText; label: "Assists"; color: Theme.gold }
                Figure { id: stealsStlsText; label: "Tackles"; color: Theme.gold }
                Figure { id: blockText; label: "Saves"; color: Theme.gold }
                Figure { id: zeroKeeperText; label: "Clean sheets"; color: Theme.gold }
                Figure { id: mvpCountText; label: "Star man"; color: Theme.gold }
            }
        }
        Card {
            width: parent.width; height: 108
            EvenRow {
                anchors { fill: parent; margins: 12 }
                Figure { id: substituteCountText; label: "As a sub" }
                Figure { id: yellowCardText; label: "Yellow cards" }
                Figure { id: redCardText; label: "Red cards" }
                Figure { id: hurtCountText; label: "Injuries" }
            }
        }
    }
    Card {
        id: abilityGo
        anchors { left: parent.left; right: parent.right; top: counts.bottom; topMargin: 12; bottom: parent.bottom }
        Table {
            anchors { fill: parent; margins: 8 }
            head: AbilityGrowthRow { heading: true }
            ListArea { id: abilities; anchors.fill: parent; spacing: 2 }
        }
    }
}
