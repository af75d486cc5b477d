import QtQuick
import Look

// The board of a match, under the floodlights: both sides, the score, the line on which its goals fall, and who scored
// them.
Item {
    id: root

    property string own       // "home" or "away"
    property string result    // "won", "drawn", "lost", once it is over; "over" when it was not his
    property real minute: 0
    property int length: 90
    property int lines: 1     // of scorers, on the side that has more
    property bool isTall: false // there is room
    property bool isFinal: false

    readonly property bool isOver: result
    readonly property color mood: result === "won" ? Theme.good : result === "drawn" ? Theme.fair : result === "lost" ? Theme.poor : Theme.gold
    readonly property real badge: isTall ? 152 : 112

    width: parent ? parent.width : 664
    height: scorers.y + scorers.height + 4

    component TeamName: Paragraph {
        property string side
        y: root.badge + 8; width: 214; height: 56
        color: root.own === side ? Theme.own : Theme.text
        font.bold: true
        lineHeight: 0.95
        fontSizeMode: Text.Fit // a long name has two lines
        style: Text.Raised
        styleColor: Theme.night
    }
    component Coach: Caption { y: root.badge + 64; width: 214; height: 24; rank: "tiny"; color: Theme.text; horizontalAlignment: Text.AlignHCenter }

    Picture { visible: root.isFinal; anchors.centerIn: board; width: 560; height: 560; picture: "Sprites/Light/gold" }
    Picture { id: homeTeamIcon; x: 107 - width / 2; width: root.badge; height: width }
    TeamName { id: homeTeamName; side: "home" }
    Coach { id: homeTeamCoachName }
    Picture { id: awayTeamIcon; x: parent.width - 107 - width / 2; width: root.badge; height: width }
    TeamName { id: awayTeamName; x: parent.width - width; side: "away" }
    Coach { id: awayTeamCoachName; x: parent.width - width }

    // The scoreboard of the ground; in the end it takes the colour of the result.
    Plate {
        id: board
        anchors.horizontalCenter: parent.horizontalCenter
        y: root.isTall ? 16 : 0
        width: 226; height: 122
        radius: 22
        color: Theme.sunken
        toColor: root.isOver ? Theme.deep(root.mood, 0.62) : Theme.sunken
        edge: 3
        edgeColor: root.isOver || root.isFinal ? root.mood : Theme.edge

        component Goals: Caption { width: 92; height: 112; rank: "huge"; font.pixelSize: 88; minimumPixelSize: 40; horizontalAlignment: Text.AlignHCenter }
        Goals { id: homeScoreText; x: 10 }
        Caption { anchors.horizontalCenter: parent.horizontalCenter; height: 102; rank: "huge"; font.pixelSize: 60; color: Theme.textSoft; text: ":" }
        Goals { id: awayScoreText; x: parent.width - width - 10 }
    }
    component Ending: Chip {
        property string when
        visible: root.result === when
        anchors { horizontalCenter: board.horizontalCenter; top: board.bottom; topMargin: -18 }
        implicitHeight: 48
        color: root.mood
        textColor: Theme.ink
        edge: 3
        edgeColor: Theme.sunken
    }
    Chip {
        visible: !root.isOver
        anchors { horizontalCenter: board.horizontalCenter; top: board.bottom; topMargin: -18 }
        width: 104; height: 48
        color: Theme.gold
        edge: 3
        edgeColor: Theme.sunken
        Caption { id: clockText; anchors.fill: parent; rank: "strong"; color: Theme.ink; horizontalAlignment: Text.AlignHCenter }
    }
    Ending { when: "won"; text: root.isFinal ? "Champions!" : "Won" }
    Ending { when: "drawn"; text: "Drawn" }
    Ending { when: "lost"; text: "Lost" }
    Ending { when: "over"; text: "Full time" }

    Plate { x: line.x; y: line.y + 21; width: line.width; height: 6; radius: 3; color: Theme.sunken }
    Plate { x: line.x; y: line.y + 21; width: Math.max(line.width * root.minute / root.length, height); height: 6; radius: 3; color: root.mood }
    Item {
        id: marks
        readonly property int length: root.length
        anchors.fill: line
    }
    Item { id: line; x: 12; y: root.badge + 92; width: parent.width - 24; height: 48 }

    Item {
        id: scorers
        x: 4; y: line.y + line.height + 2
        width: parent.width - 8
        height: Math.max(root.lines, 1) * 30

        Column { id: homeGoalPlayers; readonly property bool isHome: true; width: parent.width / 2 - 16 }
        Column { id: awayGoalPlayers; readonly property bool isHome: false; x: parent.width - width; width: parent.width / 2 - 16 }
        Caption {
            visible: root.lines === 0 && root.isOver
            anchors.fill: parent
            rank: "small"
            color: Theme.text
            text: "No goals. Both goalkeepers slept well."
            horizontalAlignment: Text.AlignHCenter
        }
    }
}
