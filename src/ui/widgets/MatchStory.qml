import QtQuick
import Look

// The board of a match: both sides, the score, the line on which its goals fall, and who scored them.
Card {
    id: root

    property string own       // "home" or "away"
    property string result    // "won", "drawn", "lost", once it is over
    property real minute: 0
    property int length: 90
    property int lines: 1     // of scorers, on the side that has more

    readonly property bool isOver: result

    width: parent ? parent.width : 664
    height: scorers.y + scorers.height + 12

    component TeamName: Paragraph {
        property string side
        y: 112; width: 226; height: 56
        color: root.own === side ? Theme.own : Theme.text
        font.bold: true
        lineHeight: 0.95
        fontSizeMode: Text.Fit // a long name has two lines
    }
    component Coach: Caption { y: 168; width: 226; height: 24; rank: "tiny"; horizontalAlignment: Text.AlignHCenter }

    Picture { id: homeTeamIcon; x: 77; y: 14; width: 96; height: 96 }
    TeamName { id: homeTeamName; x: 12; side: "home" }
    Coach { id: homeTeamCoachName; x: 12 }
    Picture { id: awayTeamIcon; x: parent.width - 173; y: 14; width: 96; height: 96 }
    TeamName { id: awayTeamName; x: parent.width - width - 12; side: "away" }
    Coach { id: awayTeamCoachName; x: parent.width - width - 12 }

    component Goals: Caption { y: 22; width: 84; height: 84; rank: "huge"; horizontalAlignment: Text.AlignHCenter }
    Goals { id: homeScoreText; x: parent.width / 2 - width - 10 }
    Caption { anchors.horizontalCenter: parent.horizontalCenter; y: 18; height: 84; rank: "huge"; text: ":" }
    Goals { id: awayScoreText; x: parent.width / 2 + 10 }

    component Ending: Chip {
        property string when
        visible: root.result === when
        anchors.horizontalCenter: parent.horizontalCenter
        y: 122; height: 44
    }
    Caption { id: clockText; visible: !root.isOver; anchors.horizontalCenter: parent.horizontalCenter; y: 122; height: 44; rank: "strong"; color: Theme.gold }
    Ending { when: "won"; text: "Won"; color: Theme.good; textColor: Theme.ink }
    Ending { when: "drawn"; text: "Drawn"; color: Theme.fair; textColor: Theme.ink }
    Ending { when: "lost"; text: "Lost"; color: Theme.poor }

    Plate { x: line.x; y: line.y + 22; width: line.width; height: 4; radius: 2; color: Theme.sunken }
    Plate { x: line.x; y: line.y + 22; width: line.width * root.minute / root.length; height: 4; radius: 2; color: Theme.gold }
    Item {
        id: marks
        readonly property int length: root.length
        anchors.fill: line
    }
    Item { id: line; x: 32; y: 196; width: parent.width - 64; height: 48 }

    Item {
        id: scorers
        x: 20; y: line.y + line.height + 4
        width: parent.width - 40
        height: Math.max(root.lines, 1) * 30

        Column { id: homeGoalPlayers; readonly property bool isHome: true; width: parent.width / 2 - 16 }
        Column { id: awayGoalPlayers; readonly property bool isHome: false; x: parent.width - width; width: parent.width / 2 - 16 }
        Caption {
            visible: root.lines === 0 && root.isOver
            anchors.fill: parent
            rank: "small"
            text: "No goals. Both goalkeepers slept well."
            horizontalAlignment: Text.AlignHCenter
        }
    }
}
