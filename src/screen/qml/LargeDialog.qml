import QtQuick
import Look

// A dialog with more to show: a picture on top, and a body that scrolls when it must.
Overlay {
    id: root

    property alias title: titleText.text
    property color accent: Theme.league
    property bool closable: true
    property bool enterLeaves: false // Enter closes it, because nothing has to be decided
    property alias picture: banner.picture
    property alias scene: frame.data // in place of `picture`, for more than one
    property alias speaker: speaker.who
    property alias air: air.data // behind the card
    default property alias body: area.body
    property alias buttons: buttonRow.data

    readonly property real room: height - 2 * Theme.margin
    readonly property real needed: 1 + frame.height + area.contentHeight + 2 * Theme.inner + (buttonRow.height > 0 ? buttonRow.height + Theme.inner : 0)

    Accessible.role: Accessible.Dialog
    Accessible.name: titleText.text

    entry: PopWindowFX {}
    exit: FadeOutTransition { duration: 0.15 }
    content: card

    Scrim { deep: root.level === "dialogs" }
    Item { id: air; anchors.fill: parent }

    Card {
        id: card
        anchors { centerIn: parent; verticalCenterOffset: speaker.visible ? 120 : 0 }
        width: parent.width - 2 * Theme.margin
        height: Math.min(root.room, root.needed)

        Item {
            z: -1; anchors.fill: parent
            // only where all of the text still has room
            Speaker { id: speaker; visible: who && root.needed + 240 < root.room }
            Shadow {}
        }
        Column {
            id: frame
            width: parent.width
            Head {
                accent: root.accent
                Caption {
                    id: titleText
                    rank: "title"
                    anchors { fill: parent; leftMargin: Theme.inner; rightMargin: Theme.touch }
                }
                CloseButton { id: closeBtn; visible: root.closable; enterKey: root.enterLeaves }
            }
            Picture {
                id: banner
                visible: picture
                x: 2; width: parent.width - 4; height: width * (root.height < 1200 ? 0.36 : 0.5)
                fillMode: Image.PreserveAspectCrop
            }
        }
        ScrollArea {
            id: area
            anchors {
                left: parent.left; right: parent.right; top: frame.bottom
                bottom: buttonRow.visible ? buttonRow.top : parent.bottom
                margins: Theme.inner
            }
        }
        ButtonRow { id: buttonRow }
    }
}
