import QtQuick
import Look

// A message of the inbox. One that wants an answer has a button, and a mark once it has it.
Item {
    id: root

    property alias odd: stripe.odd

    width: parent ? parent.width : 640
    height: Math.max(text.implicitHeight + 24, btn.visible ? 80 : 72)

    Stripe { id: stripe; anchors.fill: parent; own: btn.visible }
    Picture { id: icon; x: 12; width: 56; height: 56; anchors.verticalCenter: parent.verticalCenter }
    Paragraph {
        id: text
        anchors { left: icon.right; leftMargin: 14; verticalCenter: parent.verticalCenter }
        width: root.width - x - (btn.visible ? 150 : handled.visible ? 120 : 14)
        rank: "small"
        color: btn.visible ? Theme.text : Theme.textSoft
        horizontalAlignment: Text.AlignLeft
    }
    ActionButton {
        id: btn
        anchors { right: parent.right; rightMargin: 10; verticalCenter: parent.verticalCenter }
        width: 130; height: 68
        kind: "good"
    }
    Row {
        id: handled
        anchors { right: parent.right; rightMargin: 14; verticalCenter: parent.verticalCenter }
        spacing: 4
        Icon { name: "check"; size: 26; color: Theme.good }
        Caption { id: stateText; rank: "tiny" }
    }
}
