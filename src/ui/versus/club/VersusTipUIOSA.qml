import QtQuick
import Look

// How often the club has played a formation or a tactic.
TableRow {
    property real part // of the season's matches

    height: 104
    spacing: 16

    Picture {
        id: imageIcon
        width: 80; height: 80; anchors.verticalCenter: parent.verticalCenter
        Icon { visible: !parent.picture; anchors.centerIn: parent; name: "route"; size: 60; color: Theme.gold }
    }
    Item {
        readonly property bool fills: true
        readonly property TableRow line: parent ? parent.line : null
        height: parent ? parent.height : 104
        Caption { id: nameText; y: 18; width: parent.width; height: 40; rank: "strong" }
        FillBar { y: 66; width: parent.width; fill: parent.line ? parent.line.part : 0 }
    }
    Cell { id: countText; width: 60; rank: "title"; color: Theme.gold }
}
