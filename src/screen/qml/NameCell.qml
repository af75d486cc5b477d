import QtQuick
import Look

// The name in a row, with a smaller `note` below it. It takes the width that the other cells leave.
Item {
    id: root

    property alias title: name.title
    property alias sort: name.sort
    property alias text: name.text
    property alias textFormat: name.textFormat
    property alias rank: name.rank
    property alias color: name.color
    property alias note: noteText.text
    property alias noteFormat: noteText.textFormat
    property int noteLines: height >= Theme.touch ? 2 : 1 // that a long note may take
    readonly property bool fills: true
    readonly property TableRow line: parent ? parent.line : null
    readonly property real noteHeight: !noteText.visible ? 0 : noteText.lineCount > 1 ? 51 : 26

    height: parent ? parent.height : 72

    Cell {
        id: name
        y: root.noteHeight ? (root.height - 34 - root.noteHeight) / 2 : 0
        width: root.width; height: root.noteHeight ? 34 : root.height
        font.bold: !isHead && (rank === "strong" || root.line && root.line.own)
        fontSizeMode: Text.HorizontalFit // a long name gets smaller letters before it is cut
        horizontalAlignment: Text.AlignLeft
    }
    ClubName {
        id: noteText
        visible: text && !name.isHead
        y: name.y + name.height
        width: root.width
        rank: "small"
        maximumLineCount: root.noteLines
        fontSizeMode: maximumLineCount > 1 ? Text.FixedSize : Text.HorizontalFit
        lineHeight: 0.8
    }
}
