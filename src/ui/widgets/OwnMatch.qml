import QtQuick
import Look

// The player's match, above the other matches of its round: both sides in their colours, and the score or the day
// between them.
Card {
    id: root

    property bool played: true
    property bool shootout: false
    property alias score: scoreText.text

    width: parent ? parent.width : 664; height: visible ? 164 : 0
    lit: true

    Item {
        anchors { fill: parent; margins: 16 }
        MatchSide { id: homeTeam; y: -16; height: root.height - 6 }
        MatchSide { id: awayTeam; y: -16; height: root.height - 6; isGuest: true }
    }
    Caption {
        id: scoreText
        spoken: homeTeam.name + " " + text + " " + awayTeam.name
        anchors { centerIn: parent; verticalCenterOffset: root.shootout ? -26 : 0 }
        height: 80
        rank: root.played ? "huge" : "title"
        color: Theme.gold
    }
    Caption { visible: root.shootout; anchors { horizontalCenter: parent.horizontalCenter; top: scoreText.bottom; topMargin: -14 } rank: "small"; text: "penalties" }
}
