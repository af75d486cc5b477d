import QtQuick
import Look

// One side of a match at its end of a card, in its colours. Two of them stand in a part that is 16 units smaller than the
// card all around; their names lie between them, one above the other.
Item {
    id: root

    property alias name: nameText.text
    property string picture
    property bool own: false
    property bool isGuest: false
    property real nameY
    property int place // in the table, where it matters

    readonly property real room: width - 130 - 158

    anchors { left: parent.left; right: parent.right; leftMargin: -16; rightMargin: -16 }

    Colours { width: 148; atStart: !root.isGuest; side: root.picture }
    Picture {
        x: root.isGuest ? parent.width - width - 16 : 16
        anchors.verticalCenter: parent.verticalCenter
        width: 84; height: 84
        picture: root.picture
    }
    Caption {
        id: nameText
        x: root.isGuest ? 130 : 158
        y: root.nameY
        width: root.room; height: 36
        color: root.own ? Theme.own : Theme.text
        font.bold: true
        horizontalAlignment: root.isGuest ? Text.AlignRight : Text.AlignLeft
        rightPadding: placeText.visible && !root.isGuest ? placeText.width + 10 : 0
        leftPadding: placeText.visible && root.isGuest ? placeText.width + 10 : 0
    }
    Caption {
        id: placeText
        visible: root.place > 0
        x: nameText.x + (root.isGuest ? root.room - nameText.contentWidth - 10 - width : nameText.contentWidth + 10)
        y: root.nameY; height: 36
        rank: "small"
        text: qsTr("Place %1").arg(root.place)
    }
}
