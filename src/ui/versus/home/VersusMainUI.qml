import QtQuick
import Look

TabPage {
    id: root

    property bool isEnrolled: false
    property bool hasSeason: false
    property string kickOff
    property int round
    property int homeRank
    property int awayRank

    readonly property bool isTall: height > 1200

    place: "stadium"
    dim: 0.5

    // The club, and what it has.
    Card {
        id: head
        width: parent.width; height: root.isTall ? 140 : 128

        Colours { id: colours; atStart: true; side: clubIcon.picture }
        Picture { id: clubIcon; x: 20; anchors.verticalCenter: parent.verticalCenter; width: 96; height: 96 }
        Touchable {
            id: nameIconBtn
            anchors { left: colours.right; leftMargin: 8; right: coinBtn.left; rightMargin: 8; verticalCenter: parent.verticalCenter }
            height: 104
            label: "Change name and badge"
            sound: ""

            Caption { id: clubName; width: parent.width; height: 52; rank: "title"; color: Theme.own }
            Row {
                y: 56
                spacing: 8
                Caption { id: gradeText; height: 40 }
                Icon { name: "edit"; height: 40; size: 26; color: Theme.textSoft }
            }
        }
        Touchable {
            id: coinBtn
            anchors { right: parent.right; rightMargin: 14; verticalCenter: parent.verticalCenter }
            width: 172; height: purse.height
            label: "Get money and coins"

            Column {
                id: purse
                spacing: 6
                component Value: Chip { width: 172; height: 34; color: Theme.sunken }
                Value { id: moneyText; icon: "payments"; textColor: Theme.good }
                Value { id: coinText; icon: "paid"; textColor: Theme.fair }
                Value { id: diamondText; icon: "diamond"; textColor: Theme.gold }
            }
        }
    }

    EvenRow {
        id: shortcuts
        anchors { top: head.bottom; topMargin: 10 }
        width: parent.width; height: Theme.touch
        spacing: 10

        Shortcut { id: moreScheduleBtn; icon: "calendar_today"; text: "Matches" }
        Shortcut { id: moreRankBtn; icon: "format_list_numbered"; text: "Table" }
        Shortcut { id: awardBtn; icon: "card_giftcard"; text: "Awards" }
        Shortcut { id: sponsorBtn; icon: "handshake"; text: "Sponsors" }
        Shortcut { id: rookieBtn; icon: "help_outline"; text: "Rules" }
        Shortcut { id: setBtn; icon: "settings"; text: "Settings"; escapeKey: true }
        Shortcut { id: devBtn; icon: "build"; text: "Developer" }
    }

    // While a league is played.
    Column {
        id: centerNextMatch
        anchors { top: shortcuts.bottom; topMargin: 10 }
        width: parent.width
        spacing: 10

        Card {
            width: parent.width; height: 326
            accent: Theme.versus

            Colours { width: 170; atStart: true; side: nextMatch.homeSide }
            Colours { width: 170; side: nextMatch.awaySide }
            MatchHead {
                id: nextMatch
                x: 12; y: 16
                width: parent.width - 24
                note: "Round " + root.round + " · " + root.kickOff
            }
            ActionButton {
                id: nextMatchBtn
                anchors { left: parent.left; right: parent.right; bottom: parent.bottom; margins: 16 }
                icon: "visibility"
                text: "Your next opponent"
                enterKey: true
            }
        }
        Touchable {
            id: lastMatchBtn
            width: parent.width; height: 88
            label: "The last match"

            Card {
                anchors.fill: parent
                MatchLine { id: lastMatch; x: 4; y: 4; width: parent.width - 8; height: 80; marked: false }
                Caption { id: lastAwardText; visible: false }
            }
        }
        Card {
            id: lastMatchNone
            width: parent.width; height: 88
            Paragraph { anchors.fill: parent; verticalAlignment: Text.AlignVCenter; color: Theme.textSoft; text: "No match played yet. Everybody is still undefeated." }
        }
    }

    // Between two leagues.
    Card {
        id: centerEnroll
        anchors { top: shortcuts.bottom; topMargin: 10 }
        width: parent.width; height: 424
        accent: Theme.versus

        Column {
            x: Theme.inner; y: Theme.inner
            width: parent.width - 2 * x
            spacing: 12

            Paragraph { rank: "strong"; text: root.isEnrolled ? "Your league begins in" : "The next league begins in" }
            Paragraph { id: groupTime; rank: "huge"; color: Theme.gold }
            Paragraph { id: enrollGroupTip; color: Theme.textSoft }
        }
        Column {
            anchors { left: parent.left; right: parent.right; bottom: parent.bottom; margins: 16 }
            spacing: 8
            ActionButton { id: enrollBtn; visible: !root.isEnrolled; width: parent.width; height: 96; rank: "title"; icon: "how_to_reg"; text: "Enrol your club"; enterKey: true }
            ActionButton { id: enrollByPswdBtn; visible: !root.isEnrolled; width: parent.width; kind: "plain"; icon: "vpn_key"; text: "Play with friends: league code" }
            Touchable {
                id: enrollGrayBtn
                visible: root.isEnrolled
                width: parent.width; height: 96
                Paragraph { anchors.fill: parent; verticalAlignment: Text.AlignVCenter; color: Theme.textSoft; text: "You are enrolled. It begins by itself, also when you leave." }
            }
        }
    }

    Card {
        anchors { top: centerNextMatch.visible ? centerNextMatch.bottom : centerEnroll.bottom; topMargin: 10; bottom: parent.bottom }
        width: parent.width

        ListArea { id: rankList; visible: root.hasSeason; anchors { fill: parent; margins: 10 } spacing: 4 }
        Item {
            anchors.fill: parent
            Empty { visible: !root.hasSeason; icon: "format_list_numbered"; text: "Your first league table will stand here." }
        }
    }
}
