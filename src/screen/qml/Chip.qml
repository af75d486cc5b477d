import QtQuick
import Look

// A word or a number on a small plate of its own colour.
Plate {
    id: root

    property string text
    property string spoken: text // what a screen reader says
    property string icon
    property color textColor: Theme.text
    property string rank: "small"
    property real room: 0 // the most that the text may take; 0 when the plate grows with it

    implicitWidth: content.implicitWidth + 28
    implicitHeight: 40
    radius: height / 2
    color: Theme.raised

    Row {
        id: content
        anchors.centerIn: parent
        spacing: 6
        Icon {
            id: symbol
            visible: root.icon
            name: root.icon; size: 26
            color: root.textColor
            anchors.verticalCenter: parent.verticalCenter
        }
        Caption {
            visible: root.text
            rank: root.rank
            font.bold: true
            width: root.room ? Math.min(implicitWidth, root.room) : implicitWidth
            Squeeze.room: root.room
            text: root.text
            spoken: root.spoken
            color: root.textColor
            anchors.verticalCenter: parent.verticalCenter
        }
    }
}
