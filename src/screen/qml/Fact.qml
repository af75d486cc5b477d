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
    property bool wraps: false // a long value takes two lines of smaller letters

    width: parent ? parent.width : 560
    height: 52

    Rectangle { visible: !root.last; anchors.bottom: parent.bottom; width: parent.width; height: Math.max(1, 1 / Theme.pixels); color: Theme.edge; opacity: 0.45 }
    Icon { id: symbol; visible: root.icon; name: root.icon; height: parent.height; size: 30; color: Theme.textSoft }
    Caption {
        id: name
        x: symbol.visible ? 44 : 0
        // When there is too little room for both, it gives way first, as far as its letters can get smaller.
        readonly property real least: implicitWidth * Theme.least / Theme.body + 2
        readonly property real most: root.wraps ? implicitWidth : Math.max(least, root.width - x - Theme.gap - value.implicitWidth)
        width: Math.min(implicitWidth, root.width * 0.6, most); height: parent.height
        color: Theme.textSoft
        spoken: text + ": " + value.spoken
    }
    Caption {
        id: value
        readonly property bool isLong: root.wraps && whole.advanceWidth > width
        Accessible.ignored: true // read with its name
        anchors { left: name.right; right: parent.right; leftMargin: Theme.gap }
        y: isLong ? -4 : 0; height: parent.height // lines that stand closer also stand lower
        font { bold: true; pixelSize: isLong ? Theme.tiny : Theme.body }
        maximumLineCount: isLong ? 2 : 1
        wrapMode: isLong ? Text.Wrap : Text.NoWrap
        lineHeight: isLong ? 0.8 : 1
        Squeeze.room: isLong ? width : 0
        horizontalAlignment: Text.AlignRight

        TextMetrics { id: whole; font { family: Theme.letters; bold: true; pixelSize: Theme.body } text: root.wraps ? root.text : "" }
    }
}
