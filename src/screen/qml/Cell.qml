import QtQuick
import Look

// One column of a TableRow. `title` is its name in the table's head; with `sort` a touch on that name sorts by it.
Caption {
    property string title
    property string sort
    property bool fills: false
    readonly property TableRow line: parent ? parent.line : null
    readonly property bool isHead: line ? line.heading : false
    readonly property real gap: line ? Math.max(8 - line.spacing, 0) : 0 // what keeps the words of two columns apart

    height: parent ? parent.height : 72
    text: !isHead ? "" : !sort || line.sortedBy !== sort ? title : title + (line.descending ? " ▾" : " ▴")
    color: isHead ? Theme.textSoft : line && line.own ? Theme.own : rank === "tiny" || rank === "small" ? Theme.textSoft : Theme.text
    font.pixelSize: isHead ? Theme.tiny : Theme[rank]
    font.bold: !isHead && (isTitle || rank === "strong")
    fontSizeMode: isHead ? Text.HorizontalFit : Text.FixedSize // in rows, long texts get narrower and do not get smaller
    Squeeze.room: width - leftPadding - gap
    horizontalAlignment: fills ? Text.AlignLeft : Text.AlignHCenter
    Accessible.name: isHead || !title ? text : title + ": " + text
}
