import QtQuick
import Look

Overlay {
    id: root

    property bool isSeen: true
    property bool isLong: false // the player has waited for long: shows a longer text

    level: "dialogs"
    covers: isSeen
    Accessible.name: processingText.text
    entry: FadeInTransition { duration: 0.15 }
    exit: FadeOutTransition { duration: 0.15 }

    Scrim { visible: root.isSeen; opacity: 0.55 }
    PageTouch { id: btn; sound: ""; label: "Close"; byKeys: false; escapeKey: true }

    Card { visible: root.isSeen; anchors { centerIn: parent; verticalCenterOffset: root.isLong ? 62 : 40 } width: root.isLong ? 480 : 300; height: root.isLong ? 328 : 284; Shadow { z: -1 } }
    Item {
        visible: root.isSeen
        anchors.centerIn: parent
        width: 150; height: 150

        Picture {
            id: circle
            anchors.fill: parent
            picture: "Sprites/Object/ball"
        }
    }
    Caption {
        id: processingText
        opacity: root.isSeen ? 1 : 0
        anchors { horizontalCenter: parent.horizontalCenter; verticalCenter: parent.verticalCenter; verticalCenterOffset: 130 }
        rank: "strong"
        text: "One moment…"
    }
    Caption {
        visible: root.isSeen && root.isLong
        anchors { horizontalCenter: parent.horizontalCenter; verticalCenter: parent.verticalCenter; verticalCenterOffset: 176 }
        rank: "small"
        text: "Just wait: it goes on by itself."
    }
}
