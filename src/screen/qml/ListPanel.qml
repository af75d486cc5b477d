import QtQuick
import Look

// A list over the whole height, or as high as `bodyHeight`, with a title, room for tabs and a close button. With
// `paged: true` the title stands between two buttons that lead to the previous and the next list.
Overlay {
    id: root

    property alias title: titleText.text
    property color accent: Theme.league
    property bool paged: false
    property bool explained: false // has a help button: helpBtn
    property real bodyHeight: 0
    property alias tabs: tabPlace.data
    default property alias body: page.data

    Accessible.name: titleText.text

    entry: PopWindowFX { scaleSize: 0.92; flag: false }
    exit: FadeOutTransition { duration: 0.15 }
    content: card

    Scrim {}

    Card {
        id: card
        anchors.centerIn: parent
        width: parent.width - 2 * Theme.margin
        height: root.bodyHeight > 0 ? Math.min(page.y + root.bodyHeight + Theme.gap, parent.height - 88) : parent.height - 88

        Shadow { z: -1 }
        Head {
            id: head
            z: 1
            accent: root.accent
            Caption {
                id: titleText
                rank: "title"
                anchors { fill: parent; leftMargin: root.paged ? Theme.touch : Theme.inner; rightMargin: root.paged || root.explained ? 2 * Theme.touch : Theme.touch }
                horizontalAlignment: root.paged ? Text.AlignHCenter : Text.AlignLeft
            }
            IconButton {
                id: preBtn
                visible: root.paged
                anchors.verticalCenter: parent.verticalCenter
                plate: "#33000000"
                icon: "chevron_left"
                label: "Previous"
            }
            IconButton {
                id: nextBtn
                visible: root.paged
                anchors { right: parent.right; rightMargin: Theme.touch; verticalCenter: parent.verticalCenter }
                plate: "#33000000"
                icon: "chevron_right"
                label: "Next"
            }
            IconButton {
                id: helpBtn
                visible: root.explained
                anchors { right: parent.right; rightMargin: Theme.touch; verticalCenter: parent.verticalCenter }
                plate: "#33000000"
                icon: "help_outline"
                label: "How it works"
            }
            CloseButton { id: closeBtn }
        }
        Item {
            id: tabPlace
            x: Theme.gap; width: parent.width - 2 * x
            anchors { top: head.bottom; topMargin: children.length ? Theme.gap : 0 }
            height: childrenRect.height
        }
        Item {
            id: page
            anchors {
                left: parent.left; right: parent.right; top: tabPlace.bottom; bottom: parent.bottom
                margins: Theme.gap
            }
        }
    }
}
