import QtQuick
import Look

// A footballer of the player's squad: his condition, and what can be done for him.
LargeDialog {
    id: root

    property bool isBreak: false // one season is over, and the next one has not begun
    property int age
    property int bestAge
    property string elsewhere // his strength in other positions
    property int yellowCards
    property int cardsUntilBan
    property bool banned: false
    property int form: 3
    property string injury // "light", "serious"
    property bool starts: false // he is in the saved eleven
    property string refusal // why he cannot be dismissed: "few", "team"
    property string price // of praise, which lifts his form

    keysBegin: hpBtn // the first arrow key goes there, because it costs nothing
    enterLeaves: true

    readonly property var forms: [Theme.poor, Theme.poor, Theme.fair, Theme.text, Theme.good, Theme.good]

    accent: Theme.versus

    Card {
        width: parent.width; height: 176
        lit: true

        Bust { id: face; side: clubIcon.picture }
        Picture { id: clubIcon; visible: false; width: 1; height: 1 }
        Column {
            anchors { left: face.right; leftMargin: 8; right: score.left; rightMargin: 8; verticalCenter: parent.verticalCenter }
            spacing: 4
            Caption { id: positionText; width: parent.width; rank: "strong" }
            Caption { width: parent.width; Squeeze.room: width; rank: "small"; text: qsTr("%1 years old, best at %2").arg(root.age).arg(root.bestAge) }
            Caption { visible: root.elsewhere; width: parent.width; rank: "small"; text: qsTr("Also: %1").arg(root.elsewhere) }
            Row {
                spacing: 8
                Caption { height: 40; rank: "small"; text: "Valued at" }
                Icon { height: 40; name: "paid"; size: 28; color: Theme.gold }
                Caption { id: valueText; height: 40; font.bold: true; color: Theme.gold }
            }
        }
        Figure { id: score; anchors { right: parent.right; rightMargin: 16; verticalCenter: parent.verticalCenter } width: 116; label: "Strength"; color: Theme.gold }
    }
    Remedy {
        icon: root.form > 3 ? "trending_up" : root.form < 3 ? "trending_down" : "trending_flat"
        color: root.forms[root.form]
        title: "Form"
        gain: statusText.text; gainColor: color
        Caption { id: statusText; visible: false }
        Caption { id: praiseQuestion; visible: false; text: qsTr("Praise him for %1 coins? His form gets one step better.").arg(root.price) }
        ActionButton {
            id: statusUpBtn; anchors.fill: parent; icon: "paid"; text: qsTr("Praise: %1").arg(root.price)
            label: qsTr("Better form for %1 coins").arg(root.price); sound: "normal_btn_click"
        }
    }
    Remedy {
        icon: "battery_charging_full"
        color: Theme.text
        title: "Stamina"
        gain: hpText.text; gainColor: color
        Caption { id: hpText; visible: false }
        ActionButton { id: hpBtn; anchors.fill: parent; kind: "plain"; text: "Let him rest"; sound: "normal_btn_click" }
    }
    Remedy {
        icon: root.injury ? "personal_injury" : "health_and_safety"
        color: root.injury === "serious" ? Theme.poor : root.injury ? Theme.fair : Theme.good
        title: root.injury === "serious" ? qsTr("Seriously injured") : root.injury ? qsTr("Slightly injured") : qsTr("Healthy")
        gain: root.injury ? qsTr("Fit in %1").arg(countDown.text) : ""; gainColor: color
        note: root.injury && root.starts ? qsTr("Weak until then, but plays if he is the best in his position") : ""
        Caption { id: countDown; visible: false }
        ActionButton { id: treatBtn; anchors.fill: parent; kind: "plain"; text: "Treat him"; sound: "normal_btn_click" }
    }
    Card {
        width: parent.width; height: 72
        Row {
            id: cards
            x: 20; height: parent.height
            spacing: 14
            component Mark: Rectangle { anchors.verticalCenter: parent.verticalCenter; width: 26; height: 36; radius: 4 }
            Mark { visible: root.yellowCards && !root.banned; color: Theme.gold }
            Mark { visible: root.yellowCards > 1 && !root.banned; color: Theme.gold }
            Mark { visible: root.banned; color: Theme.low }
            Caption {
                readonly property real room: cards.parent.width - 2 * cards.x - x
                width: Math.min(implicitWidth, room); height: parent.height
                Squeeze.room: room
                text: root.banned ? qsTr("Banned from the next match")
                    : root.yellowCards ? qsTr("One more yellow card bans him for a match|%n more yellow cards ban him for a match", "", root.cardsUntilBan)
                    : qsTr("No card counts against him")
                color: root.banned ? Theme.poor : Theme.textSoft
            }
        }
    }
    Paragraph { visible: root.isBreak; rank: "small"; text: "Between two seasons everybody recovers." }

    buttons: ActionButton {
        id: dismissBtn
        kind: "plain"
        icon: "logout"
        text: "Release"
        note: root.refusal === "few" ? qsTr("You need at least 18 men") : root.refusal === "team" ? qsTr("He is in your eleven") : ""
        sound: "normal_btn_click"
    }
}
