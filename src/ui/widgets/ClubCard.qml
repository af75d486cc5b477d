import QtQuick
import Look

// A club with its league, its record and what the board wants, in its colours.
Card {
    id: root

    property bool isJudged: false // there is a table, and a target
    property int missing: 0       // places
    property bool isOver: false   // the season
    property string job           // "safe" or "shaky", where he can lose it
    readonly property string side: clubIcon.picture

    width: parent ? parent.width : 664; height: job ? 368 : 334

    Colours { id: colours; width: 224; side: clubIcon.picture }
    Item {
        x: 20
        width: colours.x - x + 8; height: parent.height

        Picture { id: clubIcon; y: 18; width: 88; height: 88 }
        Column {
            anchors { left: clubIcon.right; leftMargin: 16; right: parent.right; verticalCenter: clubIcon.verticalCenter }
            Caption { id: clubNameText; width: parent.width + 56; height: 50; rank: "title"; color: Theme.own }
            Caption { id: leagueText; width: parent.width; height: 34; color: Theme.textSoft }
        }
        EvenRow {
            y: 124
            width: parent.width - 20; height: 84
            Figure { id: rankText; label: "Place"; color: !root.isJudged ? Theme.gold : root.missing ? Theme.poor : Theme.own }
            Figure { id: winText; label: "Won" }
            Figure { id: drawText; label: "Drawn" }
            Figure { id: loseText; label: "Lost" }
        }
        Caption { y: 218; height: 36; rank: "small"; text: clubTargetText.text ? "The board wants" : "The board wants nothing yet" }
        Chip {
            id: verdict
            visible: root.isJudged
            anchors { right: parent.right; rightMargin: 44 }
            y: 214
            icon: root.missing ? "" : "check"
            text: root.missing ? qsTr("%1 short").arg(root.missing) : root.isOver ? "Reached" : "On course"
            color: Theme.sunken
            textColor: root.missing ? Theme.poor : Theme.own
        }
        Caption { id: clubTargetText; y: 252; width: parent.width - 44; height: 36; font.bold: true }
        Caption { y: 288; height: 36; rank: "small"; text: "The board’s trust" }
        Caption { id: trustText; anchors { right: parent.right; rightMargin: 44 } y: 288; height: 36; rank: "small"; font.bold: true; color: Theme.text }
        Caption { visible: root.job; y: 322; height: 36; rank: "small"; text: "Your job" }
        Caption {
            visible: root.job
            anchors { right: parent.right; rightMargin: 44 }
            y: 322; height: 36
            rank: "small"; font.bold: true
            color: root.job === "shaky" ? Theme.poor : Theme.own
            text: root.job === "shaky" ? "Only a win saves your job" : "Safe for now"
        }
    }
}
