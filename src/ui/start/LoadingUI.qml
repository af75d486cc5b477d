import QtQuick
import Look

// The title screen: first the progress of the start-up, then the modes.
Overlay {
    id: root

    property string footballer // the last footballer's name and club; empty without a career
    property string coach
    property string coachFace // the number of his portrait
    property string service // where the versus mode is played; empty on this computer
    property string nextService // where serviceBtn leads to; empty for this computer

    keysBegin: coachBtn.wasLast ? coachBtn : versusBtn.wasLast ? versusBtn : modes
    Accessible.name: "Kickvale"

    entry: FadeInTransition { duration: 0.2 }
    exit: FadeOutTransition { duration: 0.15 }

    component Mode: Touchable {
        id: mode

        property string title
        property string text
        property color accent
        property bool locked: false
        property bool wasLast: false // it was played last, so Enter opens it
        default property alias faces: faces.data // pictures of the mode

        ring: false
        enterKey: wasLast
        height: 248
        label: title
        sound: ""

        Card {
            anchors.fill: parent
            accent: mode.accent
            color: mode.pressed ? Theme.panel : mode.hovered ? Theme.raised : Theme.panelLight
            edgeColor: mode.activeFocus ? Theme.text : Theme.edge

            Item { id: faces; x: 16; y: 18; width: 92; height: 92; opacity: mode.locked ? 0.45 : 1 }
            Icon { visible: mode.locked; anchors.centerIn: faces; name: "lock"; size: 52 }
            Caption {
                anchors { left: faces.right; leftMargin: 14; right: parent.right; rightMargin: 10 }
                y: faces.y; height: faces.height
                rank: "title"
                font.pixelSize: 34
                text: mode.title
            }
            Paragraph {
                x: 18; y: 120; width: parent.width - 32
                rank: "small"
                lineHeight: 1
                horizontalAlignment: Text.AlignLeft
                text: mode.text
            }
        }
        Chip {
            visible: mode.wasLast
            anchors { right: parent.right; top: parent.top; rightMargin: 20; topMargin: -18 }
            text: "Go on here"
            color: Theme.gold
            textColor: Theme.ink
        }
    }

    // Says that the start-up is over.
    Spoken { text: modes.visible ? qsTr("Enter: %1").arg(coachBtn.wasLast ? coachBtn.title : versusBtn.wasLast ? versusBtn.title : playerBtn.text) : "" }
    Backdrop { id: bg; place: "stadium"; dim: 0.25 }
    MouseArea { anchors.fill: parent }

    // A footballer, who appears when the start-up is over.
    Picture {
        anchors.centerIn: hero
        width: hero.width * 1.7; height: width
        rotation: 7
        picture: hero.picture ? "Sprites/Light/gold" : ""
    }
    Picture {
        id: hero
        anchors { horizontalCenter: parent.horizontalCenter; bottom: modes.top; bottomMargin: -4 }
        width: Math.min(modes.y - name.y - name.height - 8, 460); height: width
        picture: modes.visible ? "Sprites/Bust/3/Sprites/ClubIcon/105310" : ""
    }
    Title { id: name }
    Touchable { id: gmBtn; anchors.horizontalCenter: parent.horizontalCenter; y: name.y; width: 300; height: 120; label: "Kickvale"; sound: ""; byKeys: false }

    Row {
        anchors { right: parent.right; top: parent.top; margins: 12 }
        IconButton { id: ageBtn; icon: "child_care"; label: "Who this is for" }
        IconButton { id: recruitBtn; icon: "campaign"; label: "Work with us" }
        IconButton { id: achievementBtn; icon: "emoji_events"; label: "Achievements" }
        IconButton { id: settingBtn; icon: "settings"; label: "Settings" }
    }

    Card {
        id: barFrame
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: parent.height * 0.2 }
        width: 520; height: 116

        Speaker { z: -1; who: barFrame.visible ? "groundsman" : "" }
        Column {
            anchors.centerIn: parent
            width: parent.width - 2 * Theme.inner
            spacing: 16

            FillBar { id: progress; width: parent.width; color: Theme.gold }
            Paragraph { rank: "small"; text: "The groundsman is painting the lines" }
        }
    }

    Column {
        id: modes
        anchors { left: parent.left; right: parent.right; bottom: parent.bottom; margins: Theme.margin; bottomMargin: parent.height * 0.06 }
        spacing: Theme.gap

        Item {
            width: parent.width; height: 256

            Card {
                anchors.fill: parent
                accent: Theme.gold

                Caption { y: 12; width: parent.width; height: 48; rank: "title"; text: "Footballer"; horizontalAlignment: Text.AlignHCenter }
                Paragraph {
                    x: Theme.inner; y: 62; width: parent.width - 2 * x
                    rank: root.footballer ? "body" : "small"
                    text: root.footballer || qsTr("Fifteen years old, one pair of boots, and a long way up from the third division.")
                }
                ActionButton {
                    id: playerBtn
                    anchors { left: parent.left; right: parent.right; bottom: parent.bottom; margins: 16 }
                    height: 92
                    icon: "sports_soccer"
                    text: root.footballer ? qsTr("Go on") : qsTr("Play", "begins a career")
                    rank: "title"
                    enterKey: !coachBtn.wasLast && !versusBtn.wasLast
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
                accent: Theme.league
                title: "Coach"
                text: locked ? qsTr("Opens after your first season as a footballer.") : root.coach ? root.coach : qsTr("Forty years on the bench, or forty days. The board decides which.")
                Picture { anchors.fill: parent; picture: "Sprites/Portrait/" + (root.coachFace || 103) }
            }
            Mode {
                id: versusBtn
                property bool waits: false
                property bool isServiceOld: false
                property bool serviceFails: false
                accent: Theme.versus
                title: "Versus"
                text: isServiceOld ? qsTr("This service is older than your game. Its owner must update it.")
                    : waits && root.service ? qsTr("%1 does not answer. Wait: it opens by itself.").arg(root.service)
                    : waits && serviceFails ? qsTr("The service does not start. Is the disk full?")
                    : waits ? qsTr("A short break. Wait: it opens by itself.")
                    : qsTr("Your own club, in leagues that play while you sleep.")
                Picture { x: 26; width: 66; height: 66; picture: "Sprites/ClubIcon/103101" }
                Picture { y: 24; width: 70; height: 70; picture: "Sprites/ClubIcon/103107" }
            }
        }
        ActionButton {
            id: serviceBtn
            width: parent.width
            kind: "plain"
            slim: true
            icon: root.nextService ? "groups" : "home"
            text: root.nextService ? qsTr("Versus at %1").arg(root.nextService) : qsTr("Versus on this computer")
            sound: ""
        }
    }

    // Slides in from below when everything is loaded.
    Caption {
        id: uninstallTip
        visible: false
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: parent.height * 0.03 - 18 }
        width: parent.width - 2 * Theme.margin; height: 36
        rank: "tiny"
        horizontalAlignment: Text.AlignHCenter
        text: "Your careers are saved on this computer."
    }
}
