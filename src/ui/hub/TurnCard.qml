import QtQuick
import Look

// What comes next, and the biggest button of the game, which plays on.
Card {
    id: root

    property string kind // the competition: "league", "continental", "worldCup"
    property bool isTall: true // there is room

    readonly property real upper: isTall ? 96 : 80
    readonly property color about: nextMatch.visible && kind ? Theme[kind] : Theme.league

    width: parent ? parent.width : 664
    height: upper + 156
    accent: about

    component Side: Item {
        property alias name: nameText.text
        property alias picture: badge.picture
        property bool own: false
        property bool mirrored: false

        width: (parent.width - middle.width) / 2; height: root.upper

        Picture { id: badge; width: root.upper - 4; height: width; x: parent.mirrored ? parent.width - width : 0 }
        Paragraph {
            id: nameText
            x: parent.mirrored ? 0 : root.upper + 8
            width: parent.width - root.upper - 8; height: badge.height
            color: parent.own ? Theme.own : Theme.text
            font.bold: true
            lineHeight: 0.95
            maximumLineCount: 3
            horizontalAlignment: parent.mirrored ? Text.AlignRight : Text.AlignLeft
        }
    }
    component Word: Paragraph {
        height: root.upper
        verticalAlignment: Text.AlignVCenter
        color: Theme.textSoft
    }
    component PlayOn: ActionButton {
        anchors.bottom: parent.bottom
        width: parent.width; height: 112
        rank: "title"
        enterKey: true
        sound: ""
    }

    Item {
        id: nextMatch
        anchors { fill: parent; margins: 16 }
        visible: false

        Side { id: homeTeam }
        Column {
            id: middle
            anchors.horizontalCenter: parent.horizontalCenter
            width: 132
            spacing: 2

            Icon {
                id: competitionIcon
                anchors.horizontalCenter: parent.horizontalCenter
                name: root.kind === "worldCup" ? "public" : root.kind === "continental" ? "emoji_events" : "sports_soccer"
                size: root.isTall ? 36 : 28
                color: root.about
            }
            Paragraph { id: competitionName; rank: "tiny"; lineHeight: 0.9; color: Theme.textSoft; maximumLineCount: 2 }
            Paragraph { id: matchDate; rank: "small"; font.bold: true; color: Theme.text }
        }
        Side { id: awayTeam; mirrored: true; anchors.right: parent.right }
        PlayOn { id: nextMatchBtn; icon: "sports_soccer"; text: "Play the match" }
    }
    Item {
        id: nextWeek
        anchors { fill: parent; margins: 16 }
        visible: false

        Word { text: "No match this week. Train, sleep, answer your mail." }
        PlayOn { id: nextWeekBtn; icon: "event"; text: "On to next week" }
    }
    Item {
        id: retirement
        anchors { fill: parent; margins: 16 }
        visible: false

        Word { text: "Your knees have asked for a word. They say that it was a good career." }
        PlayOn { id: retireBtn; icon: "wb_twilight"; text: "Hang up your boots" }
    }
    Item {
        id: rebirth
        anchors { fill: parent; margins: 16 }
        visible: false

        Word { text: "You are retired. Somewhere a child is kicking a ball against your wall." }
        PlayOn { id: rebornBtn; icon: "child_care"; text: "Start a new footballer" }
    }
    Word {
        anchors { fill: parent; margins: 32 }
        visible: !nextMatch.visible && !nextWeek.visible && !retirement.visible && !rebirth.visible
        text: "First things first."
    }
}
