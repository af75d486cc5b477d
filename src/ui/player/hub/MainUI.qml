import QtQuick
import Look

TabPage {
    id: root

    place: "stadium"
    dim: 0.5

    property bool isHurt: false
    property bool isBanned: false
    readonly property bool isTall: height > 1200

    // Who he is, and what he owns.
    Card {
        id: head
        width: parent.width; height: root.isTall ? 140 : 128

        Bust { id: portrait; side: clubIcon.visible ? clubIcon.picture : "" }
        Column {
            anchors { left: portrait.right; leftMargin: 4; right: purse.left; rightMargin: 12; verticalCenter: parent.verticalCenter }
            spacing: 2

            Caption { id: nameText; width: parent.width; height: 44; rank: "title" }
            Row {
                spacing: 8
                Caption { id: roleText; rank: "small" }
                Caption { rank: "small"; text: "·" }
                Caption { id: ageText; rank: "small" }
                Caption { rank: "small"; text: "years old" }
            }
            Row {
                width: parent.width
                spacing: 8
                Picture { id: clubIcon; width: 40; height: 40 }
                Caption { id: clubText; width: parent.width - (clubIcon.visible ? 48 : 0); height: 40; font.bold: true }
            }
        }
        Column {
            id: purse
            anchors { right: parent.right; rightMargin: 14; verticalCenter: parent.verticalCenter }
            spacing: 6

            component Value: Chip { width: 172; height: 34; color: Theme.sunken }
            Value { id: dateText; icon: "calendar_today" }
            Value { id: internationalCoinText; icon: "payments"; textColor: Theme.good }
            Value { id: diamondText; icon: "diamond"; textColor: Theme.gold }
        }
    }

    // How he is.
    Card {
        id: condition
        anchors { top: head.bottom; topMargin: 10 }
        width: parent.width; height: root.isTall ? 236 : 184

        Column {
            anchors { left: parent.left; leftMargin: 20; verticalCenter: parent.verticalCenter }
            width: 312
            spacing: root.isTall && !root.isBanned ? 20 : 2

            // What keeps him from playing, and how long it will.
            component Trouble: Item {
                id: trouble
                property alias icon: symbol.name
                property alias label: name.text
                property alias text: value.text
                property real room: width
                width: parent.width; height: 52
                Icon { id: symbol; height: parent.height; size: 32; color: Theme.poor }
                Caption { id: name; x: 44; height: parent.height }
                Caption {
                    id: value
                    x: name.x + name.width + 10
                    width: trouble.room - x; height: parent.height
                    font.bold: true
                    color: Theme.poor
                }
            }

            Item {
                width: parent.width; height: 72
                Gauge {
                    id: stamina
                    anchors.verticalCenter: parent.verticalCenter
                    width: parent.width - (powerBtn.visible ? 88 : 0)
                    label: "Stamina"
                    color: fill < 0.2 ? Theme.poor : fill < 0.5 ? Theme.fair : Theme.good
                }
                IconButton {
                    id: powerBtn
                    visible: interactable
                    anchors { right: parent.right; rightMargin: -8; verticalCenter: parent.verticalCenter }
                    icon: "bolt"
                    label: "Rest and recover"
                    color: Theme.gold
                    sound: "main_btn_switch"
                }
            }
            Item {
                width: parent.width; height: root.isBanned ? 52 : 72
                Row {
                    visible: !root.isHurt && !root.isBanned
                    height: parent.height
                    spacing: 12
                    Icon { height: parent.height; name: "check_circle"; size: 32; color: Theme.good }
                    Caption { height: parent.height; text: "Fit to play" }
                }
                Trouble { id: injuryText; visible: root.isHurt; anchors.verticalCenter: parent.verticalCenter; icon: "healing"; label: "Injured"; room: parent.width - (treatBtn.visible ? 84 : 0) }
                IconButton {
                    id: treatBtn
                    anchors { right: parent.right; rightMargin: -8; verticalCenter: parent.verticalCenter }
                    icon: "medical_services"
                    label: "See the doctor"
                    color: Theme.gold
                    sound: "main_btn_switch"
                }
            }
            Trouble { id: matchText; visible: root.isBanned; icon: "block"; label: "Suspended" }
        }
        PropertyGraph {
            id: polygon
            anchors { right: parent.right; top: parent.top; bottom: parent.bottom }
            width: 336
        }
    }

    // Where else he can go.
    EvenRow {
        id: bottomRightBtns
        anchors { top: condition.bottom; topMargin: 10 }
        width: parent.width; height: Theme.touch
        spacing: 10

        Shortcut { id: shopBtn; icon: "local_pharmacy"; text: "Shop" }
        Shortcut { id: advocateBtn; icon: "handshake"; text: "Endorse" }
        Shortcut { id: achievementBtn; icon: "military_tech"; text: "Feats" }
        Shortcut { id: wclRankBtn; icon: "leaderboard"; text: "Rankings" }
        Shortcut { id: setBtn; icon: "settings"; text: "Settings"; escapeKey: true }
        Shortcut { id: devBtn; icon: "build"; text: "Developer" }
    }

    // What wants him: the news of the world run by, his own mail stays.
    Card {
        id: mail
        anchors { top: bottomRightBtns.bottom; topMargin: 10; bottom: turn.top; bottomMargin: 10 }
        width: parent.width

        Item {
            id: newsLine
            x: 12; y: 6
            width: parent.width - 24; height: 36
            Icon { id: newsIcon; height: parent.height; size: 28; name: "public"; color: Theme.textFaint }
            Item {
                id: newsWindow
                anchors { left: newsIcon.right; leftMargin: 10; right: parent.right }
                height: parent.height
                clip: true
                Caption { id: worldMessageText; rank: "small"; height: parent.height; elide: Text.ElideNone; fontSizeMode: Text.FixedSize }
            }
        }
        ListArea {
            id: feed
            anchors { left: parent.left; right: parent.right; top: newsLine.bottom; bottom: parent.bottom; margins: 10; topMargin: 4 }
            spacing: 6
        }
        Item {
            anchors { fill: feed }
            Empty { id: emptyText; icon: "mail_outline"; text: "No mail. Somebody will want something soon." }
        }
    }

    TurnCard { id: turn; anchors.bottom: parent.bottom; isTall: root.isTall }

    Icon {
        id: arrow
        visible: false
        anchors { horizontalCenter: turn.horizontalCenter; bottom: turn.top; bottomMargin: 30 }
        name: "arrow_downward"
        size: 96
        color: Theme.gold
        style: Text.Outline
        styleColor: Theme.night
    }
    Spotlight { id: spotlight; parent: root; anchors.fill: parent; z: 1; visible: false; color: "#80000000" }
    Rectangle { id: mask; parent: root; anchors.fill: parent; z: 1; visible: false; color: "black" }
}
