import QtQuick
import Look

// A name and its value, at the two ends of a line. Several of them, one below the other, read like a table.
Item {
    id: root

    property alias label: name.text
    property alias text: value.text
    property alias textFormat: value.textFormat
    property alias color: value.color
    property string icon
    property bool last: false // without a line below it

    width: parent ? parent.width : 560
    height: 52

    Rectangle { visible: !root.last; anchors.bottom: parent.bottom; width: parent.width; height: Math.max(1, 1 / Theme.pixels); color: Theme.edge; opacity: 0.45 }
    Icon { id: symbol; visible: root.icon; name: root.icon; height: parent.height; size: 30; color: Theme.textSoft }
    Caption {
        id: name
        x: symbol.visible ? 44 : 0
        // When there is too little room for both, it gives way first, as far as its letters can get smaller.
        readonly property real least: implicitWidth * Theme.least / Theme.body + 2
        width: Math.min(implicitWidth, root.width * 0.6, Math.max(least, root.width - x - Theme.gap - value.implicitWidth)); height: parent.height
        color: Theme.textSoft
        spoken: text + ": " + value.spoken
    }
    Caption {
        id: value
        Accessible.ignored: true // read with its name
        anchors { left: name.right; right: parent.right; leftMargin: Theme.gap }
        height: parent.height
        font.bold: true
        horizontalAlignment: Text.AlignRight
    }
}
