import QtQuick
import Look

// A club with its league, its record and what the board wants.
Card {
    id: root

    property bool isJudged: false // there is a table, and a target
    property int missing: 0       // places

    width: parent ? parent.width : 664; height: 298
    accent: Theme.league

    Picture { id: clubIcon; x: 20; y: 18; width: 96; height: 96 }
    Column {
        anchors { left: clubIcon.right; leftMargin: 18; right: parent.right; rightMargin: 20; verticalCenter: clubIcon.verticalCenter }
        Caption { id: clubNameText; width: parent.width; height: 50; rank: "title"; color: Theme.own }
        Caption { id: leagueText; width: parent.width; height: 34; color: Theme.textSoft }
    }
    EvenRow {
        x: 20; y: 130
        width: parent.width - 2 * x; height: 84
        Figure { id: rankText; label: "Place"; color: !root.isJudged ? Theme.gold : root.missing ? Theme.poor : Theme.own }
        Figure { id: winText; label: "Won" }
        Figure { id: drawText; label: "Drawn" }
        Figure { id: loseText; label: "Lost" }
    }
    Rectangle { x: 20; y: 222; width: parent.width - 2 * x; height: 1; color: Theme.edge; opacity: 0.45 }
    Icon { x: 20; y: 234; width: 40; height: 52; name: "flag"; size: 32; color: Theme.gold }
    Column {
        x: 68; y: 228
        width: parent.width - x - (verdict.visible ? verdict.width + 32 : 20)
        Caption { rank: "tiny"; text: "The board wants" }
        Caption { id: clubTargetText; width: parent.width; height: 34; font.bold: true }
    }
    Chip {
        id: verdict
        visible: root.isJudged
        anchors { right: parent.right; rightMargin: 20 }
        y: 240
        icon: root.missing ? "" : "check"
        text: root.missing ? root.missing + " short" : "On course"
        color: Theme.sunken
        textColor: root.missing ? Theme.poor : Theme.own
    }
}
