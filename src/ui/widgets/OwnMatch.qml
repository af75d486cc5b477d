import QtQuick
import Look

// The player's match, above the other matches of its round: both sides in their colours, and the score or the day
// between them.
Card {
    id: root

    property bool played: true
    property bool shootout: false
    property string result // "won" or "lost"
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
        spoken: homeTeam.name + " " + text + " " + awayTeam.name + (root.shootout ? ", " + verdict.text + " " + penalties.text : "")
        anchors { centerIn: parent; verticalCenterOffset: root.shootout ? -34 : 0 }
        height: 80
        rank: root.played ? "huge" : "title"
        color: Theme.gold
    }
    // The goals of a shoot-out are part of the score. After a second leg this does not show who has won it.
    Row {
        visible: root.shootout
        enabled: false // a screen reader says these words with the score
        anchors { horizontalCenter: parent.horizontalCenter; top: scoreText.bottom; topMargin: -6 }
        spacing: 10
        Chip {
            id: verdict
            visible: text
            height: 36
            text: root.result === "won" ? qsTr("Won", "this match") : root.result === "lost" ? qsTr("Lost", "this match") : ""
            color: root.result === "won" ? Theme.good : Theme.low
            textColor: Theme.ink
        }
        Caption { id: penalties; height: 36; rank: "small"; text: "penalties" }
    }
}
