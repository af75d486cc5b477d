import QtQuick
import Look

// What comes next, and the button that begins it: the largest of the game.
Card {
    id: root

    property string kind // the competition: "league", "continental", "worldCup"
    property bool isFinal: false // a cup's last match
    property bool isBlocked: false // for a moment after a press
    property int week: 0 // chooses between the wordings
    property bool isTall: true // in a high window
    property bool isMailUrgent: false // a message should be answered before the next turn
    property bool isToday: false // it is match day: the coach has left the line-up before the kick-off

    // Texts for weeks without a match, and for the end of the career.
    property var weekWords: []
    property string farewellWords
    property string farewell
    property string rebirthWords
    property string rebirth
    property string absence // on the button when the coach is too tired and his assistant leads the match
    property bool isHoldNew: false // the player has never skipped reports by holding the button down
    property bool opensLineUp: false // before a match the coach sets up his team, which no held button does for him
    readonly property string holdHint: isHoldNew ? qsTr("Hold this button to skip the reports") : ""
    // Takes the focus away, so that Enter cannot send the assistant by mistake.
    onAbsenceChanged: if (absence) nextMatchBtn.focus = false

    // What Enter does; it opens an urgent message first.
    readonly property string action: isMailUrgent ? "" : [nextMatchBtn, nextWeekBtn, retireBtn, rebornBtn].find(button => button.visible)?.text ?? ""

    readonly property real upper: isTall ? 132 : 104
    readonly property real play: isTall ? 112 : 96 // the height of the button
    readonly property color about: nextMatch.visible && isFinal ? Theme.gold : nextMatch.visible && kind ? Theme[kind] : Theme.league

    width: parent ? parent.width : 664
    height: upper + play + 44
    accent: about

    component Word: Paragraph {
        height: root.upper
        verticalAlignment: Text.AlignVCenter
        color: Theme.textSoft
    }
    component PlayOn: ActionButton {
        anchors.bottom: parent.bottom
        width: parent.width; height: root.play
        rank: "title"
        kind: root.isMailUrgent ? "plain" : "main"
        enterKey: !root.isMailUrgent
        label: text // screen readers leave out the hint
        resting: root.isBlocked
        sound: ""
    }

    Item {
        id: nextMatch
        anchors { fill: parent; margins: 16 }
        visible: false

        MatchSide { id: homeTeam; y: -16; height: root.upper + 16 }
        MatchSide { id: awayTeam; y: -16; height: root.upper + 16; isGuest: true }
        Row {
            anchors.horizontalCenter: parent.horizontalCenter
            height: 36
            spacing: 10

            Picture {
                id: competitionIcon
                width: 36; height: width

                // The trophy of a final.
                Picture {
                    visible: root.isFinal
                    anchors.centerIn: parent
                    width: 64; height: 64
                    picture: "Sprites/HonorIcon/" + (root.kind === "worldCup" ? 201 : 102)
                }
                Item {
                    id: crown
                    visible: false
                    anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.top; bottomMargin: -16 }
                    width: 52; height: 52
                    Picture { anchors.fill: parent; picture: "Sprites/Object/crown" }
                    component Star: Picture { width: 20; height: 20; picture: "Sprites/Object/star" }
                    Star { x: -10; y: -2 }
                    Star { x: 16; y: -14 }
                    Star { x: 42; y: -2 }
                }
                Chip {
                    id: bubble
                    visible: false
                    anchors { horizontalCenter: parent.horizontalCenter; bottom: crown.top; bottomMargin: 20 }
                    color: Theme.text
                    textColor: Theme.ink
                }
            }
            Caption { visible: root.isToday; height: parent.height; rank: "small"; font.bold: true; color: Theme.gold; text: "Your team is waiting" }
            Caption {
                id: competitionName; visible: !root.isToday; width: Math.min(implicitWidth, 400); height: parent.height
                rank: "small"; spoken: homeTeam.name + " – " + awayTeam.name + ", " + text
            }
            Caption { id: matchDate; visible: !root.isToday; height: parent.height; rank: "small"; font.bold: true; color: Theme.text }
        }
        PlayOn {
            id: nextMatchBtn; icon: "sports_soccer"; text: root.absence || (root.isFinal ? qsTr("Play the final") : qsTr("Play the match"))
            note: root.opensLineUp ? "" : root.holdHint; repeats: !root.absence
        }
    }
    Item {
        id: nextWeek
        anchors { fill: parent; margins: 16 }
        visible: false

        property string opponent
        property string picture
        property string date
        property bool isHome: false
        property string opponentRank // place in the table, like `rank`
        property string rank
        property string results // of the player's club

        Word {
            visible: !parent.opponent
            text: Theme.oneOf(root.weekWords, root.week)
        }
        Item {
            visible: parent.opponent
            width: parent.width; height: root.upper - 10

            Colours { id: field; atStart: true; side: nextWeek.picture; x: -14; y: -14; height: root.upper + 8 }
            Picture { width: 92; height: 92; anchors.verticalCenter: parent.verticalCenter; picture: nextWeek.picture }
            Column {
                anchors { left: field.right; leftMargin: 14; right: record.left; rightMargin: 12; verticalCenter: parent.verticalCenter }
                Row {
                    spacing: 8
                    Caption { height: 32; rank: "small"; text: "Next match"; spoken: text + ": " + nextWeek.date + ", " + nextWeek.opponent }
                    Caption { height: 32; rank: "small"; font.bold: true; color: Theme.gold; text: nextWeek.date }
                }
                ClubName { width: parent.width; font.bold: true; text: nextWeek.opponent }
                Caption {
                    readonly property string place: nextWeek.isHome ? qsTr("At home") : qsTr("Away")
                    width: parent.width; Squeeze.room: width; height: 30; rank: "small"
                    text: nextWeek.opponentRank ? place + " · " + qsTr("%1 in the table").arg(nextWeek.opponentRank) : place
                }
            }
            Column {
                id: record
                visible: nextWeek.rank || nextWeek.results
                anchors { right: parent.right; verticalCenter: parent.verticalCenter }
                width: 178
                spacing: 2
                Caption { anchors.right: parent.right; height: 30; rank: "small"; text: "Your club"; spoken: text + ": " + nextWeek.rank }
                Caption { visible: text; anchors.right: parent.right; height: 44; rank: "title"; text: nextWeek.rank }
                Row {
                    anchors.right: parent.right
                    spacing: 4
                    Repeater {
                        model: nextWeek.results ? nextWeek.results.split(" ") : []
                        Picture { required property string modelData; width: 32; height: 32; picture: "Sprites/VersusImg/img_" + ({ won: 393, drawn: 394, lost: 395 })[modelData] }
                    }
                }
            }
        }
        PlayOn { id: nextWeekBtn; icon: "event"; text: "On to next week"; note: root.holdHint; repeats: true }
    }
    Item {
        id: retirement
        anchors { fill: parent; margins: 16 }
        visible: false

        Word { text: root.farewellWords }
        PlayOn { id: retireBtn; icon: "wb_twilight"; text: root.farewell }
    }
    Item {
        id: nextLife
        anchors { fill: parent; margins: 16 }
        visible: false

        Word { text: root.rebirthWords }
        PlayOn { id: rebornBtn; icon: "child_care"; text: root.rebirth }
    }
    Word {
        anchors { fill: parent; margins: 32 }
        visible: !nextMatch.visible && !nextWeek.visible && !retirement.visible && !nextLife.visible
        text: "First things first."
    }
}
