import QtQuick
import Look

// A question or a notice on a card, without a head when it has no title. Its items are placed one below the other, its
// buttons in a row at the end.
Overlay {
    id: root

    property alias title: titleText.text
    property color accent: Theme.league
    property bool closable: true
    property bool onlyTells: false // it has no button but closeBtn, which Enter and a click beside the card press too
    property real cardWidth: 620
    property alias speaker: speaker.who
    property alias speakerLit: speaker.lit
    default property alias body: column.data
    property alias buttons: buttonRow.data

    Accessible.role: Accessible.Dialog
    Accessible.name: titleText.text

    entry: PopWindowFX {}
    exit: FadeOutTransition { duration: 0.15 }
    content: card

    Scrim { deep: root.level === "dialogs"; onClicked: if (root.onlyTells) closeBtn.press() }

    Card {
        id: card
        anchors { centerIn: parent; verticalCenterOffset: speaker.visible ? 120 : 0 }
        width: root.cardWidth
        height: head.height + column.height + (buttonRow.height > 0 ? buttonRow.height + Theme.inner : 0) + 2 * Theme.inner

        Item {
            z: -1; anchors.fill: parent
            Speaker { id: speaker; visible: who && card.height + 240 < root.height } // only where all of the card still has room
            Shadow {}
        }

        Head {
            id: head
            visible: root.title
            height: root.title ? 84 : 0
            accent: root.accent
            Caption {
                id: titleText
                rank: "title"
                anchors { fill: parent; leftMargin: Theme.inner; rightMargin: Theme.touch }
            }
            CloseButton {
                id: closeBtn
                visible: root.closable
                enterKey: root.onlyTells
            }
        }

        Column {
            id: column
            x: Theme.inner; y: head.height + Theme.inner
            width: parent.width - 2 * x
            spacing: Theme.gap
        }

        ButtonRow { id: buttonRow }
    }
}
