import QtQuick
import Look

// One column of a TableRow. `title` is what the head says above it; with `sort` the head can be touched to sort by it.
Caption {
    id: root

    property string title
    property string sort
    property bool fills: false
    readonly property TableRow line: parent ? parent.line : null
    readonly property bool isHead: line !== null && line.heading

    height: parent ? parent.height : 72
    text: !isHead ? "" : line.sortedBy !== sort || !sort ? title : title + (line.descending ? " ▾" : " ▴")
    color: isHead ? Theme.textSoft : line && line.own ? Theme.own : rank === "tiny" || rank === "small" ? Theme.textSoft : Theme.text
    font.pixelSize: isHead ? Theme.tiny : Theme[rank]
    font.bold: !isHead && (isTitle || rank === "strong")
    horizontalAlignment: fills ? Text.AlignLeft : Text.AlignHCenter
    Accessible.name: isHead || !title ? text : title + ": " + text

    Loader {
        anchors.fill: parent
        active: root.isHead && root.sort
        sourceComponent: Touchable { label: root.title; sound: "switch_select"; onClicked: root.line.sortBy(root.sort) }
    }
}
