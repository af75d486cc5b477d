import QtQuick
import Look

TabPage {
    id: root

    property bool isEnrolled: false
    property int code // that friends type to join the league; 0 when it is open to all
    property int beginnerMinutes // between two rounds, in leagues of new owners; equals `minutes` if he is not new himself
    property int minutes // the same in all others
    property int pressesLeft // presses until the club is withdrawn; 0 before the first
    property bool hasSeason: false
    property bool isCertain: false // title or promotion can no longer be missed
    property string kickOff
    property int round
    property string finalRank // "18th", of a season that is over
    property bool isChampion: false // of that season
    property bool isServiceDown: false
    property bool isDue: false // the match or the league has to begin; the service confirms it within half a minute

    readonly property bool isTall: height > 1200
    readonly property real hero: isTall ? 230 : 190 // the next match, above its button

    Accessible.name: qsTr("Today")
    place: "stadium"
    club: clubIcon.picture
    dim: 0.5

    // The club, its grade and its money.
    Card {
        id: head
        width: parent.width; height: root.isTall ? 140 : 128

        Colours { id: colours; atStart: true; side: clubIcon.picture }
        Picture { id: clubIcon; x: 20; anchors.verticalCenter: parent.verticalCenter; width: 96; height: 96 }
        Touchable {
            id: nameIconBtn
            anchors { left: parent.left; right: purse.left; rightMargin: 8; verticalCenter: parent.verticalCenter }
            height: 108
            label: "Change name and badge"
            sound: ""
            shape: frame

            Item { id: frame; x: 6; anchors.verticalCenter: parent.verticalCenter; width: parent.width - x + 4; height: head.height - 12 }

            Plate {
                x: 86; anchors.bottom: parent.bottom
                width: 40; height: 40; radius: 20
                color: Theme.raised; edge: 2; edgeColor: Theme.edge
                Icon { anchors.centerIn: parent; name: "edit"; size: 24 }
            }
            Caption { id: clubName; x: colours.width + 8; width: parent.width - x - 4; height: 54; rank: "title"; color: Theme.own }
            Caption { id: gradeText; x: clubName.x; y: 56; width: clubName.width; height: 40; rank: root.isCertain ? "small" : "body"; color: root.isCertain ? Theme.gold : Theme.text }
        }
        VersusPurse { id: purse; stacked: true; anchors { right: parent.right; rightMargin: 14; verticalCenter: parent.verticalCenter } }
    }

    EvenRow {
        id: shortcuts
        anchors { top: head.bottom; topMargin: 10 }
        width: parent.width; height: Theme.touch
        spacing: 10

        Shortcut { id: moreScheduleBtn; icon: "calendar_today"; text: qsTr("Matches", "a page") }
        Shortcut { id: moreRankBtn; icon: "format_list_numbered"; text: "Table" }
        Shortcut { id: awardBtn; icon: "card_giftcard"; text: "Prizes" }
        Shortcut { id: sponsorBtn; icon: "payments"; text: "Money" }
        Shortcut { id: rookieBtn; icon: "help_outline"; text: "Rules" }
        Shortcut { id: setBtn; icon: "settings"; text: "Settings"; escapeKey: true }
        Shortcut { id: devBtn; icon: "build"; text: "Developer" }
    }

    // While a league is played.
    Item {
        id: centerNextMatch
        anchors { top: shortcuts.bottom; topMargin: 10 }
        width: parent.width; height: root.hero + 234

        Card {
            width: parent.width; height: root.hero + 136
            accent: Theme.versus

            Item {
                anchors { fill: parent; margins: 16 }

                Item {
                    id: nextMatch
                    width: parent.width; height: root.hero
                    MatchSide { id: homeTeam; y: -16; height: root.hero + 16 }
                    MatchSide { id: awayTeam; y: -16; height: root.hero + 16; isGuest: true }
                    Caption {
                        anchors.horizontalCenter: parent.horizontalCenter; height: 32; rank: "small"
                        text: qsTr("Round %1 · %2").arg(root.round).arg(root.kickOff)
                        spoken: homeTeam.name + " – " + awayTeam.name + ", " + text
                    }
                    component News: Caption { // above both ranks
                        anchors.horizontalCenter: parent.horizontalCenter
                        y: root.hero / 2 - 61; width: parent.width - 300; height: 80
                        color: Theme.gold; horizontalAlignment: Text.AlignHCenter
                    }
                    News { visible: root.isDue; rank: "title"; text: root.isServiceDown ? qsTr("No news yet") : qsTr("They are playing") }
                    News { id: nextMatchTime; visible: !root.isDue; rank: "huge" }
                }
                ActionButton {
                    id: nextMatchBtn
                    anchors.bottom: parent.bottom
                    width: parent.width; height: 92
                    icon: "visibility"
                    text: "Look at your opponent"
                    enterKey: true
                }
            }
        }
        Touchable {
            id: lastMatchBtn
            anchors.bottom: parent.bottom
            width: parent.width; height: 88
            label: "The last match"

            Card {
                anchors.fill: parent
                MatchLine { id: lastMatch; x: 4; y: 4; width: parent.width - 8; height: 80; highlightsOwn: false }
            }
        }
        Card {
            id: lastMatchNone
            anchors.bottom: parent.bottom
            width: parent.width; height: 88
            Paragraph { anchors { fill: parent; margins: Theme.gap } verticalAlignment: Text.AlignVCenter; color: Theme.textSoft; text: "No match played yet. Everybody is still undefeated." }
        }
    }

    // Between two leagues.
    Sheet {
        id: centerEnroll
        readonly property bool isTimed: place.host || root.isEnrolled // otherwise the league begins when he enrols
        anchors { top: shortcuts.bottom; topMargin: 10 }
        accent: Theme.versus

        Paragraph {
            visible: root.finalRank && !root.isEnrolled; rank: "strong"; color: Theme.own
            text: root.isChampion ? qsTr("You are the champions. Enrol your club again for the next season.")
                : qsTr("You finished %1. Enrol your club again for the next season.").arg(root.finalRank)
        }
        Paragraph {
            id: beginText
            visible: !drawText.visible
            text: root.isEnrolled ? qsTr("Your league begins in")
                : place.host ? qsTr("If you enrol now, your league begins within") // at once, when nobody else can join it
                : qsTr("Your league begins as soon as you enrol.")
        }
        Paragraph { id: groupTime; visible: centerEnroll.isTimed && !root.isDue; height: 84; rank: "huge"; color: Theme.gold }
        Paragraph {
            id: drawText
            visible: centerEnroll.isTimed && root.isDue
            height: beginText.height + 10 + groupTime.height // takes the place of both, so that no button moves
            rank: "title"; color: Theme.gold
            text: root.isServiceDown ? qsTr("No news of the draw yet") : qsTr("Clubs are drawn into leagues")
        }
        Paragraph {
            id: enrollGroupTip
            property string draw // when the league is formed for which the club is enrolled
            property string days
            property string grade
            property string league // its number and grade, while no days are known
            visible: !root.code
            rank: "small"
            text: draw || (days ? qsTr("Matches: %1 · %2").arg(days).arg(grade) : league)
        }
        ServicePlace { id: place; visible: host || !root.code }
        ActionButton { id: enrollBtn; visible: !root.isEnrolled; width: parent.width; height: 96; rank: "title"; icon: "how_to_reg"; text: "Enrol your club"; enterKey: true }
        ActionButton { id: enrollByPswdBtn; visible: !root.isEnrolled; width: parent.width; kind: "plain"; icon: "vpn_key"; text: "Play with friends" }
        Column {
            visible: root.code
            width: parent.width
            spacing: 6
            Paragraph { visible: root.beginnerMinutes <= 60; rank: "small"; text: root.minutes == root.beginnerMinutes ? qsTr("A round begins every %1 min.").arg(root.minutes)
                : root.minutes > 60 ? qsTr("A round begins every %1 min if all owners are new.").arg(root.beginnerMinutes) : qsTr("A round begins every %1 min if all owners are new, otherwise every %2 min.").arg(root.beginnerMinutes).arg(root.minutes) }
            Paragraph { rank: "small"; text: "Your friends enter these digits" }
            Plate {
                anchors.horizontalCenter: parent.horizontalCenter
                width: 320; height: 76; radius: Theme.round
                color: Theme.sunken
                Caption { anchors.centerIn: parent; rank: "title"; font.letterSpacing: 10; text: root.code }
            }
            Paragraph { visible: !place.host; rank: "small"; color: Theme.fair; text: "Friends cannot reach this computer yet." }
        }
        Touchable {
            id: enrollGrayBtn
            visible: root.isEnrolled
            width: parent.width; height: Math.max(96, withdrawText.implicitHeight)
            Paragraph {
                id: withdrawText
                anchors.fill: parent; verticalAlignment: Text.AlignVCenter; color: Theme.textSoft
                text: root.pressesLeft ? qsTr("Changed your mind? Press here once more to withdraw your club.|Changed your mind? Press here %n more times to withdraw your club.", "", root.pressesLeft)
                    : qsTr("You are enrolled. It begins by itself, also when you leave. Press here to withdraw your club.")
            }
        }
    }

    Card {
        anchors { top: centerNextMatch.visible ? centerNextMatch.bottom : centerEnroll.bottom; topMargin: 10; bottom: parent.bottom }
        width: parent.width
        visible: height > (root.hasSeason ? 100 : noTable.height) + 20 // in a low window there may be no room for it

        ListArea { id: rankList; visible: root.hasSeason; anchors { fill: parent; margins: 10; bottomMargin: led.visible ? 38 : 10 } spacing: 4 }
        LedLegend {
            id: led; visible: root.hasSeason && parent.height > 150
            anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 6 }
            text: "Run by people. The computer runs the other clubs."
        }
        Item {
            anchors.fill: parent
            Empty { id: noTable; visible: !root.hasSeason; icon: "format_list_numbered"; text: "The table of your league will stand here." }
        }
    }
}
