import QtQuick
import Look

// Two sides compared in one figure: `home` and `away` are shown as numbers, and as parts of one bar.
Item {
    id: root

    property alias label: name.text
    property string home
    property string away
    property real part: 0.5 // the home side's, from 0 to 1
    property color homeColor: Theme.gold
    property color awayColor: Theme.league

    width: parent ? parent.width : 560
    implicitHeight: 60

    Caption { id: name; anchors.horizontalCenter: parent.horizontalCenter; height: 34; rank: "small" }
    Caption { width: parent.width / 2 - 10; height: 34; rank: "strong"; text: root.home }
    Caption {
        anchors.right: parent.right
        width: parent.width / 2 - 10; height: 34
        rank: "strong"
        text: root.away
        horizontalAlignment: Text.AlignRight
    }
    Plate { y: 40; width: Math.max((parent.width - 6) * root.part, 12); height: 12; radius: 6; color: root.homeColor }
    Plate {
        anchors.right: parent.right
        y: 40; width: Math.max((parent.width - 6) * (1 - root.part), 12); height: 12; radius: 6
        color: root.awayColor
    }
}
