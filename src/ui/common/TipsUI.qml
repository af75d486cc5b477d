import QtQuick
import Look

Overlay {
    id: root

    property bool isHigh: false // above the text of a turn's result
    property bool inSky: false // above the picture of a great result
    property bool onHub: false
    readonly property bool isLong: messageText.visible && oneLine.implicitWidth > 568

    level: "toasts"
    Accessible.name: messageText.visible ? messageText.text : messageText1.text + " " + messageText2.text

    Item {
        id: toast
        // Covers the bar at the bottom, where there is nothing to read. The text above it has often just changed. On
        // the hub, a long toast goes to the top, over the player's name.
        anchors {
            horizontalCenter: parent.horizontalCenter
            bottom: parent.bottom
            bottomMargin: root.isHigh ? parent.height - height - (root.inSky ? 12 : 196) : root.isLong && root.onHub ? parent.height - height - 12 : 22
        }
        width: Math.min(root.isLong ? 696 : 640, Math.max(messageText.visible ? oneLine.implicitWidth : tipObject.implicitWidth, 240) + 72)
        height: messageText.visible ? messageText.height + 44 : 96

        Card {
            id: background
            anchors.fill: parent
            radius: 28
            accent: Theme.gold
            lit: false

            Shadow { z: -1 }
        }
        Paragraph {
            id: messageText
            anchors.centerIn: parent
            width: toast.width - (root.isLong ? 48 : 72)
            rank: "strong"
            font.pixelSize: root.isLong ? Theme.body : Theme.strong
        }
        Caption { id: oneLine; visible: false; rank: "strong"; text: messageText.text; textFormat: messageText.textFormat }
        Row {
            id: tipObject
            anchors.centerIn: parent
            spacing: 14

            Caption {
                id: messageText1
                rank: "strong"
                anchors.verticalCenter: parent.verticalCenter
            }
            Picture {
                picture: "Sprites/Mark/diamond"
                width: 48; height: 48
                anchors.verticalCenter: parent.verticalCenter
            }
            Caption {
                id: messageText2
                rank: "title"
                color: Theme.gold
                anchors.verticalCenter: parent.verticalCenter
            }
        }
    }
}
