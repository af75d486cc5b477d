import QtQuick
import Look

// The main page of a career: who is played, their stamina and abilities, what comes next, and the inbox. The largest
// button begins the next turn. Each career adds its own parts.
TabPage {
    id: root

    Accessible.name: qsTr("Today")
    Accessible.description: turn.action ? qsTr("Enter: %1").arg(turn.action) : ""
    place: "stadium"
    club: clubIcon.picture
    dim: 0.5

    property alias troubles: troubles.data // below the stamina
    property alias shortcuts: shortcuts.data
    property alias turn: turn
    property string news // letters that have just come
    property bool isDense: false // three lines in `troubles`
    property real words: 312       // width of the texts beside the radar; less where its abilities have long names
    readonly property bool isTall: height > 1200

    Spoken { text: Typesetter.words(root.news) }

    // Name, age, club and money.
    Card {
        id: head
        y: root.isTall ? 0 : newsLine.height + newsLine.y + 8
        width: parent.width; height: root.isTall ? 140 : 128

        Bust { id: portrait; side: clubIcon.picture }
        Column {
            anchors { left: portrait.right; leftMargin: 4; right: purse.left; rightMargin: 6; verticalCenter: parent.verticalCenter }
            spacing: 2

            Caption { id: nameText; width: parent.width; height: 44; rank: "title" }
            Row {
                spacing: 8
                Caption { id: roleText; rank: "small"; fontSizeMode: Text.FixedSize; Squeeze.room: parent.parent.width - dot.width - ageText.width - 16 }
                Caption { id: dot; visible: roleText.text; rank: "small"; text: "·" }
                Caption { id: ageText; rank: "small" }
            }
            Row {
                width: parent.width
                spacing: 6
                Picture { id: clubIcon; width: 34; height: 34; anchors.verticalCenter: parent.verticalCenter }
                Caption { id: clubText; width: parent.width - (clubIcon.visible ? 40 : 0); Squeeze.room: width; height: 40 }
            }
        }
        Column {
            id: purse
            anchors { right: parent.right; rightMargin: 10; verticalCenter: parent.verticalCenter }
            spacing: 6

            component Value: Chip { width: 184; height: 34; room: width - 44; color: Theme.sunken }
            Value { id: dateText; icon: "calendar_today" }
            Value { id: internationalCoinText; icon: "payments"; textColor: Theme.good; spoken: qsTr("Money") + ": " + text + ", " + qsTr("Your diamonds") + ": " + diamondText.text }
            Value { id: diamondText; icon: "diamond"; textColor: Theme.diamond; spoken: "" }
        }
    }

    // Stamina and abilities.
    Card {
        id: condition
        anchors { top: head.bottom; topMargin: 10 }
        // Low where possible, so that one more message fits into the inbox.
        width: parent.width; height: !root.isTall ? (root.isDense ? 194 : 172) : root.isDense || root.height > 1400 ? 236 : 182

        Column {
            anchors { left: parent.left; leftMargin: 20; verticalCenter: parent.verticalCenter }
            width: root.words
            spacing: root.isTall && !root.isDense ? 20 : 2

            Item {
                width: parent.width; height: 72
                StaminaGauge {
                    id: stamina
                    anchors.verticalCenter: parent.verticalCenter
                    width: parent.width - (powerBtn.visible ? 88 : 0)
                    label: "Your stamina"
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
            Column { id: troubles; width: parent.width; spacing: parent.spacing }
        }
        PropertyGraph {
            id: polygon
            anchors { right: parent.right; top: parent.top; bottom: parent.bottom }
            width: 336
        }
    }

    EvenRow {
        id: shortcuts
        anchors { top: condition.bottom; topMargin: 10 }
        width: parent.width; height: Theme.touch
        spacing: 10
    }

    // The inbox, with the news of the world running past above it.
    Item {
        id: newsLine
        parent: root.isTall ? mail : head.parent // a ribbon above everything in a low window
        x: 12; y: root.isTall ? 6 : -Theme.margin
        width: parent.width - (root.isTall ? 24 : 12 - Theme.margin); height: root.isTall ? 36 : 40
        Rectangle {
            visible: !root.isTall
            x: -Theme.margin - 12; width: parent.width - x; height: parent.height
            color: Theme.sunken
            Rectangle { anchors.bottom: parent.bottom; width: parent.width; height: 2; color: Theme.edge }
        }
        Icon { id: newsIcon; visible: worldMessageText.text; height: parent.height; size: 28; name: "public"; color: Theme.textFaint }
        Item {
            id: newsWindow
            anchors { left: newsIcon.right; leftMargin: 10; right: parent.right }
            height: parent.height
            clip: true
            Caption { id: worldMessageText; rank: "small"; height: parent.height; elide: Text.ElideNone; fontSizeMode: Text.FixedSize }
        }
    }
    Card {
        id: mail
        anchors { top: shortcuts.bottom; topMargin: 10; bottom: turn.top; bottomMargin: 10 }
        width: parent.width

        ListArea {
            id: feed
            anchors { left: parent.left; right: parent.right; top: parent.top; bottom: parent.bottom; margins: 10; topMargin: root.isTall ? 46 : 8; bottomMargin: root.isTall ? 10 : 8 }
            spacing: 6
        }
        Item {
            anchors { fill: feed }
            Empty {
                id: emptyText
                icon: "mail_outline"
                text: Theme.oneOf(["No mail. Somebody will want something soon.", "No mail. The postman has been, and waved.",
                                   "No mail. Even the bank has nothing to say.", "No mail, but a leaflet about gutters."], turn.week)
            }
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
    Rectangle { id: mask; parent: root; anchors { fill: parent; leftMargin: -Theme.side; rightMargin: -Theme.side } z: 1; visible: false; color: "black" }
}
