import QtQuick
import Look

// A match as seen from the main stand: the scoreboard, a band with both names below it, and the pitch. It is as wide as
// the canvas, whatever margins its page has.
Item {
    id: root

    property string ground    // picture that the page shows behind the upper part, down to `groundEnd`
    property string own       // "home" or "away"
    property string told   // the score and all scorers, for a screen reader
    property string result // after the match: "won", "drawn", "lost"; "over" in matches of others, "half" at half-time
    property bool shootout: false // penalties have decided it, and count as goals
    property real minute: 0
    property int length: 90
    property int goals: 0     // goals of the match
    property int lines: 1     // lines of scorers, on the side that has more
    property bool isTall: false // the window is tall
    property bool isFinal: false

    readonly property bool isOver: result
    readonly property string ending: ({
        won: isFinal ? qsTr("Champions!") : qsTr("Won", "this match"),
        drawn: qsTr("Drawn", "this match"),
        lost: qsTr("Lost", "this match"),
        over: qsTr("Full time"),
        half: qsTr("Half-time")
    })[result] ?? ""
    readonly property color mood: result === "won" ? Theme.good : result === "drawn" ? Theme.fair : result === "lost" ? Theme.low : Theme.gold
    readonly property real badge: isTall ? 144 : 112
    readonly property real groundEnd: field.y

    x: -Theme.margin
    width: parent ? parent.width + 2 * Theme.margin : 720
    height: field.y + field.height

    component TeamName: Paragraph {
        property string side
        y: 6; width: 256; height: 66
        Squeeze.room: width
        color: root.own === side ? Theme.own : Theme.text
        font.bold: true
        lineHeight: 0.88
        maximumLineCount: 2
        elide: Text.ElideRight
    }
    component Coach: Caption { y: 73; width: 256; Squeeze.room: width; height: 26; rank: "small"; color: Theme.text; horizontalAlignment: Text.AlignHCenter; Accessible.ignored: true }

    Spoken { text: root.isOver ? root.ending + ". " + root.told : "" }

    Picture { visible: root.isFinal; anchors.centerIn: board; width: 560; height: 560; picture: "Sprites/Light/gold" }

    // The band with the names of both sides.
    Rectangle {
        id: ribbon
        x: -Theme.side; y: root.badge - 8; width: parent.width + 2 * Theme.side; height: 104
        color: Theme.sunken
        opacity: 0.84
    }
    component Stripe: Rectangle { y: ribbon.y; width: root.width / 2 + Theme.side; height: 4 }
    Stripe { x: -Theme.side; color: field.homeColor }
    Stripe { x: root.width / 2; color: field.awayColor }
    Item {
        y: ribbon.y; width: parent.width; height: ribbon.height
        TeamName { id: homeTeamName; x: 10; side: "home" }
        Coach { id: homeTeamCoachName; x: 10 }
        TeamName { id: awayTeamName; x: parent.width - width - 10; side: "away" }
        Coach { id: awayTeamCoachName; x: parent.width - width - 10 }
    }
    Picture { id: homeTeamIcon; x: 136 - width / 2; width: root.badge; height: width }
    Picture { id: awayTeamIcon; x: parent.width - 136 - width / 2; width: root.badge; height: width }

    // The scoreboard. At the end it takes the colour of the result.
    Plate {
        id: board
        anchors.horizontalCenter: parent.horizontalCenter
        y: root.isTall ? 12 : 0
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
    Chip {
        visible: root.isOver
        text: root.ending
        spoken: root.isOver ? root.ending + ". " + root.told : ""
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
    Caption {
        visible: root.isOver && root.shootout; anchors { horizontalCenter: board.horizontalCenter; top: board.bottom; topMargin: 32 }
        height: 32; rank: "small"; color: Theme.text; text: "penalties"
    }

    MatchField {
        id: field
        x: -Theme.side; side: Theme.side
        y: ribbon.y + ribbon.height + 22; width: parent.width + 2 * Theme.side
        height: Math.max(root.isTall ? 190 : root.isOver ? 84 : 140, root.lines * 30 + 16)
        isEmpty: root.isOver
    }
    // A bar at the far touchline shows how much time has passed.
    Rectangle { x: field.x; y: field.y - 6; width: field.width; height: 8; color: Theme.sunken }
    Rectangle { x: field.x; y: field.y - 6; width: field.width * root.minute / root.length; height: 8; color: root.mood }
    Rectangle {
        id: flash
        property bool isHome: true
        anchors.fill: field
        color: isHome ? field.homeColor : field.awayColor
        opacity: 0
    }

    // The scorer, while his side celebrates.
    Plate {
        id: goalCard

        property string name
        property string face
        property string minute // as text
        property bool isHome: true
        property bool own: false

        // Darkens colours of medium brightness, on which no text could be read.
        readonly property color cloth: isHome ? field.homeColor : field.awayColor
        readonly property real light: 0.21 * Math.pow(cloth.r, 2.2) + 0.72 * Math.pow(cloth.g, 2.2) + 0.07 * Math.pow(cloth.b, 2.2)
        readonly property bool isLight: light > 0.235
        readonly property color letters: isLight ? Theme.ink : "#FFFFFF"

        visible: false
        anchors { horizontalCenter: field.horizontalCenter; bottom: field.bottom; bottomMargin: 20 }
        width: 510; height: 92
        radius: 18
        color: isLight ? Qt.lighter(cloth, 1.12) : toColor
        toColor: isLight ? cloth : Qt.darker(cloth, 1 + Math.max(0, light - 0.13) * 3)
        edge: 3
        edgeColor: own ? Theme.own : Theme.text

        Picture { x: 6; anchors { bottom: parent.bottom; bottomMargin: 4 } width: 116; height: 116; picture: goalCard.face.replace("/Face/", "/Bust/") }
        Caption { x: 134; y: 6; width: parent.width - 252; height: 34; rank: "small"; font.bold: true; color: goalCard.letters; text: goalCard.own ? qsTr("You have scored!") : qsTr("Goal!") }
        Caption { x: 134; y: 38; width: parent.width - 252; Squeeze.room: width; height: 44; rank: "strong"; color: goalCard.letters; text: goalCard.name }
        Caption {
            anchors { right: parent.right; rightMargin: 14 } width: 96; height: parent.height; rank: "title"; color: goalCard.letters
            text: goalCard.minute; horizontalAlignment: Text.AlignRight
        }
    }

    // All scorers, on the pitch, after the match.
    Rectangle { visible: root.isOver; anchors.fill: field; color: Theme.night; opacity: 0.62 }
    Item {
        id: scorers
        visible: root.isOver
        x: Theme.margin; anchors.verticalCenter: field.verticalCenter
        width: parent.width - 2 * x
        height: Math.max(root.lines, 1) * 30

        Column { id: homeGoalPlayers; readonly property bool isHome: true; width: parent.width / 2 - 16 }
        Column { id: awayGoalPlayers; readonly property bool isHome: false; x: parent.width - width; width: parent.width / 2 - 16 }
        Caption {
            visible: root.lines === 0
            anchors.fill: parent
            color: Theme.text
            text: root.goals > 0 ? qsTr("Nobody has written down who scored.") : root.result === "half" ? qsTr("No goals yet") : qsTr("No goals. Both goalkeepers will sleep well.")
            horizontalAlignment: Text.AlignHCenter
        }
    }
}
