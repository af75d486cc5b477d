import QtQuick
import Look

// One side of a match at its end of a card, in its colours. Two of them stand in a part that is 16 units smaller than the
// card all around; their names lie between them, one above the other.
Item {
    id: root

    property alias name: nameText.text
    property string picture
    property bool own: false
    property bool led: false // by somebody, where the computer leads others
    property bool isGuest: false
    property real nameY
    property int place // in the table, where it matters

    readonly property real room: width - 130 - 158

    anchors { left: parent.left; right: parent.right; leftMargin: -16; rightMargin: -16 }

    Colours { width: 148; atStart: !root.isGuest; side: root.picture }
    Column {
        x: root.isGuest ? parent.width - width - 10 : 10
        anchors { verticalCenter: parent.verticalCenter; verticalCenterOffset: root.place > 0 ? 16 : 0 } // where the field is wider
        spacing: 4
        ClubBadge { width: 80; height: 80; picture: root.picture; led: root.led }
        Chip { visible: root.place > 0; anchors.horizontalCenter: parent.horizontalCenter; height: 36; color: Theme.sunken; text: "#" + root.place }
    }
    Caption {
        id: nameText
        x: root.isGuest ? 130 : 158
        y: root.nameY
        width: root.room; height: 36
        color: root.own ? Theme.own : Theme.text
        font.bold: true
        horizontalAlignment: root.isGuest ? Text.AlignRight : Text.AlignLeft
    }
}
