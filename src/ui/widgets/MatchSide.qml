import QtQuick
import Look

// One side of a match at its end of a card: its badge in front of its colours, and its name below. The card leaves a
// margin of 16 units around both sides.
Item {
    id: root

    property alias name: nameText.text
    property string picture
    property bool own: false
    property bool led: false // a person leads this club; only in leagues with clubs led by the computer
    property bool isGuest: false
    property string rank // its rank in the table, "18th"; empty where it is not shown

    anchors { left: parent.left; right: parent.right; leftMargin: -16; rightMargin: -16 }

    Item {
        id: field
        width: parent.width; height: parent.height - 38

        Colours { width: 148; atStart: !root.isGuest; side: root.picture }
        ClubBadge {
            x: root.isGuest ? parent.width - width - 14 : 14
            anchors.verticalCenter: parent.verticalCenter
            width: Math.min(88, parent.height - 12); height: width
            picture: root.picture
            led: root.led
        }
        Chip {
            visible: root.rank
            x: root.isGuest ? parent.width - 148 - width : 148
            anchors.bottom: parent.bottom
            height: 36
            color: Theme.sunken
            text: root.rank
        }
    }
    Caption {
        id: nameText
        x: root.isGuest ? parent.width - width - 16 : 16
        anchors.bottom: parent.bottom
        width: parent.width / 2 - 24; height: 36
        color: root.own ? Theme.own : Theme.text
        font.bold: true
        Squeeze.room: width
        horizontalAlignment: root.isGuest ? Text.AlignRight : Text.AlignLeft
    }
}
