import QtQuick
import Look

// A scorer and his minutes, which stand towards the middle of the board.
Item {
    id: root

    property string name
    property string minutes
    property bool own: false
    readonly property bool isHome: parent ? parent.isHome : true

    width: parent ? parent.width : 300
    height: 30

    Caption {
        id: minutesText
        x: root.isHome ? root.width - width : 0
        width: Math.min(implicitWidth, root.width / 2); height: parent.height
        rank: "small"; font.bold: true
        color: Theme.gold
        text: root.minutes
    }
    Caption {
        x: root.isHome ? 0 : minutesText.width + 8
        width: root.width - minutesText.width - 8; height: parent.height
        rank: "small"; font.bold: root.own
        color: root.own ? Theme.own : Theme.text
        text: root.name
        horizontalAlignment: root.isHome ? Text.AlignRight : Text.AlignLeft
    }
}
