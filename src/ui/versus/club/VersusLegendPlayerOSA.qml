import QtQuick
import Look

// Somebody of whom the club still talks.
TableRow {
    id: root

    property string what // is counted, above the column; his matches always are

    height: heading ? 40 : Theme.rowHeight(root, 72)
    spacing: 8

    Cell { id: rankText; title: "#"; width: 40; font.bold: true }
    Face { id: face }
    NameCell { id: nameText; title: "Footballer" }
    Cell { id: playCountText; title: "Matches"; width: 88 }
    Cell { id: countText; visible: root.heading ? root.what : text; title: root.what; width: 76; rank: "strong" }
}
