import QtQuick
import Look

ResultSheet {
    id: root

    property int gain: 0          // experience of one point; 0 when none is left
    property int points: 0        // points that are left
    property bool hasBonus: false // a potion has added experience
    property bool isFirst: false  // the player has never chosen, or has to choose anew
    property string side          // badge of the player's club
    property string before        // where the experience of the last match went; empty when that cannot be repeated

    title: "What have you learnt?"
    buttonText: before ? qsTr("As last time") : qsTr("Continue")
    buttonNote: before
    escapeLeads: !before // Escape spends nothing
    buttonWidth: before ? width - 2 * Theme.margin : 420
    glance: 0.45

    Card {
        id: purse
        readonly property real room: Math.max(116, Math.min(parent.height - 6 * 150 - 12, 300)) // what the abilities leave
        readonly property bool isHigh: room > 195 // enough to put the balls below the words

        width: parent.width; height: room
        accent: Theme.gold

        Bust { id: portrait; side: root.side }
        component Point: Picture { width: 54; height: 54; picture: "Sprites/Object/ball" }
        Row {
            id: balls
            x: purse.isHigh ? parent.width - width - 20 : portrait.width + 12
            y: purse.isHigh ? purse.room - height - 44 : 14
            spacing: 6
            Point { id: expPoint1 }
            Point { id: expPoint2 }
            Point { id: expPoint3 }
            Point { id: expPoint4 }
        }
        Caption { // what a ball stands for
            visible: root.gain > 0
            anchors { horizontalCenter: balls.horizontalCenter; top: balls.bottom; topMargin: 2 }
            height: 30
            rank: "small"
            text: root.points + " × " + root.gain.toLocaleString(Qt.locale(), "f", 0)
        }
        Column {
            anchors { right: parent.right; rightMargin: 20 }
            y: purse.isHigh ? 22 : (purse.room - height) / 2
            Caption { id: experienceText; anchors.right: parent.right; height: 46; rank: "title"; color: root.hasBonus ? Theme.gold : Theme.own }
            Caption { anchors.right: parent.right; height: 26; rank: "tiny"; text: "experience to spend"; spoken: experienceText.text + " " + text }
        }
    }
    Row { // for a new footballer; a coach's abilities are explained below their names
        id: hint
        visible: root.isFirst && content.columns === 2
        anchors { horizontalCenter: parent.horizontalCenter; top: purse.bottom; topMargin: 8 }
        spacing: 8
        Icon { height: 26; name: "info"; size: 24; color: Theme.gold }
        Caption { height: 26; rank: "tiny"; text: "Press an ability to read what it does" }
    }
    Grid {
        id: content

        readonly property int gain: root.gain
        readonly property int points: root.points
        readonly property int lines: Math.max(Math.ceil(visibleChildren.length / columns), 1)
        readonly property real itemHeight: Math.min((parent.height - y + spacing) / lines - spacing, 196)

        anchors { top: hint.visible ? hint.bottom : purse.bottom; topMargin: 12 }
        columns: visibleChildren.length > 6 ? 2 : 1 // a coach has fewer, with longer names
        width: parent.width
        spacing: 10
    }
}
