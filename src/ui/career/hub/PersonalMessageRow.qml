import QtQuick
import Look

// A message of the inbox. One that needs an answer has a button, and a mark once it is answered.
Item {
    id: root

    property alias odd: stripe.odd
    property bool open: false // it still needs an answer
    property bool isGone: false // the offer was refused or has run out
    property bool isUrgent: false // to be answered before the next turn

    width: parent ? parent.width : 640
    height: Math.max(text.implicitHeight + 16, open ? 92 : 72)

    Stripe { id: stripe; anchors.fill: parent }
    Plate { visible: root.open; x: 2; y: 12; width: 6; height: parent.height - 24; radius: 3; color: Theme.gold }
    Plate { visible: text.activeFocus; anchors.fill: parent; radius: 12; color: "transparent"; edge: 3; edgeColor: Theme.text }
    Picture { id: icon; x: 18; width: 56; height: 56; anchors.verticalCenter: parent.verticalCenter }
    Paragraph {
        id: text
        anchors { left: icon.right; leftMargin: 14; verticalCenter: parent.verticalCenter }
        width: root.width - x - (root.open ? 150 : stateText.text ? handled.width + 26 : 14)
        rank: "small"
        lineHeight: 0.92
        color: root.open ? Theme.text : Theme.textSoft
        horizontalAlignment: Text.AlignLeft
        activeFocusOnTab: !root.open // so that every letter can be heard again
        Accessible.focusable: activeFocusOnTab
    }
    ActionButton {
        id: btn
        visible: root.open
        anchors { right: parent.right; rightMargin: 10; verticalCenter: parent.verticalCenter }
        width: 124; height: Theme.touch; slim: true
        kind: root.isUrgent ? "main" : "plain"
        Accessible.description: text.spoken
    }
    Row {
        id: handled
        visible: !root.open && stateText.text
        anchors { right: parent.right; rightMargin: 14; verticalCenter: parent.verticalCenter }
        spacing: 4
        Icon { visible: !root.isGone; name: "check"; size: 26; color: Theme.good }
        Caption { id: stateText; rank: "tiny" }
    }
}
