import QtQuick
import Look

// The gate of the game: first how far it has got ready, then what there is to play.
Overlay {
    id: root

    Accessible.name: "Kickvale"

    entry: FadeInTransition { duration: 0.2 }
    exit: FadeOutTransition { duration: 0.15 }

    component Mode: Touchable {
        id: mode

        property string icon
        property string title
        property string text
        property color accent
        property bool locked: false

        height: 264
        label: title
        sound: ""

        Card {
            anchors.fill: parent
            accent: mode.accent
            color: mode.pressed ? Theme.panel : mode.hovered ? Theme.raised : Theme.panelLight
            edgeColor: mode.activeFocus ? Theme.text : Theme.edge

            Column {
                anchors { fill: parent; margins: 20 }
                spacing: 6
                Icon {
                    anchors.horizontalCenter: parent.horizontalCenter
                    name: mode.locked ? "lock" : mode.icon
                    size: 60
                    color: mode.locked ? Theme.textFaint : mode.accent
                }
                Caption { width: parent.width; rank: "strong"; text: mode.title; horizontalAlignment: Text.AlignHCenter }
                Paragraph { rank: "small"; text: mode.text }
            }
        }
    }

    Backdrop { id: bg; place: "stadium"; dim: 0.25 }
    MouseArea { anchors.fill: parent }

    Title { anchors.horizontalCenter: parent.horizontalCenter; y: parent.height * 0.25 }
    Touchable { id: gmBtn; anchors.horizontalCenter: parent.horizontalCenter; y: parent.height * 0.25; width: 300; height: 120; label: "Kickvale"; sound: "" }

    Row {
        anchors { right: parent.right; top: parent.top; margins: 12 }
        IconButton { id: ageBtn; icon: "child_care"; label: "Who this is for" }
        IconButton { id: recruitBtn; icon: "campaign"; label: "Work with us" }
        IconButton { id: achievementBtn; icon: "emoji_events"; label: "Achievements" }
        IconButton { id: settingBtn; icon: "settings"; label: "Settings" }
    }

    Column {
        id: barFrame
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: parent.height * 0.18 }
        width: 440
        spacing: 16

        FillBar { id: progress; width: parent.width; color: Theme.gold }
        Paragraph { rank: "small"; text: "The groundsman is painting the lines" }
    }

    Column {
        id: modes
        anchors { left: parent.left; right: parent.right; bottom: parent.bottom; margins: Theme.margin; bottomMargin: parent.height * 0.06 }
        spacing: Theme.gap

        Item {
            width: parent.width; height: 272

            Card {
                anchors.fill: parent
                accent: Theme.gold

                Picture { id: face; x: Theme.inner; y: Theme.inner; width: 112; height: 112; picture: "Sprites/Portrait/3" }
                Caption {
                    anchors { left: face.right; leftMargin: 20; right: parent.right; rightMargin: Theme.inner; top: face.top }
                    height: 48
                    rank: "title"
                    text: "Footballer"
                }
                Paragraph {
                    anchors { left: face.right; leftMargin: 20; right: parent.right; rightMargin: Theme.inner; top: face.top; topMargin: 50 }
                    rank: "small"
                    horizontalAlignment: Text.AlignLeft
                    text: "Fifteen years old, one pair of boots, and a third division that has not heard of you."
                }
                ActionButton {
                    id: playerBtn
                    anchors { left: parent.left; right: parent.right; bottom: parent.bottom; margins: 16 }
                    height: 92
                    icon: "sports_soccer"
                    text: "Play"
                    rank: "title"
                    enterKey: true
                    sound: ""
                }
                Chip {
                    id: hotImage
                    anchors { right: parent.right; top: parent.top; rightMargin: 20; topMargin: -18 }
                    text: "Start here"
                    color: Theme.gold
                    textColor: Theme.ink
                }
            }
        }
        EvenRow {
            width: parent.width
            spacing: Theme.gap

            Mode {
                id: coachBtn
                icon: "sports"
                accent: Theme.league
                title: "Coach"
                text: locked ? "Opens after your first season as a footballer." : "Forty years on the bench, or forty days. The board decides."
            }
            Mode {
                id: versusBtn
                property bool waits: false
                icon: "groups"
                accent: Theme.versus
                title: "Versus"
                text: waits ? "Nobody answers there. You go in as soon as somebody does." : "Your own club, in leagues that play while you sleep."
            }
        }
    }
}
