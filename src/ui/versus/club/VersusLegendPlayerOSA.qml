import QtQuick
import Look

// A row of the club's legends.
TableRow {
    id: root

    property string what // the title of his count; his matches are always shown too
    property string side // the club's badge, when he leads
    readonly property bool leads: side

    height: heading ? 40 : leads ? 160 : Theme.rowHeight(root, 72)
    spacing: 8

    Leader { id: leader; parent: root; visible: root.leads; face: face.picture; side: root.side }

    Item { visible: root.leads; width: leader.width - 14; height: parent.height }
    Cell { id: rankText; visible: !root.leads; title: "#"; width: 40; font.bold: true }
    Face { id: face; visible: !root.leads }
    NameCell { id: nameText; title: "Footballer"; rank: root.leads ? "strong" : "body"; note: root.leads && countText.text ? qsTr("Matches: %1").arg(playCountText.text) : "" }
    Cell { id: playCountText; visible: !root.leads || !countText.text; title: "Matches"; width: 88 }
    Cell {
        id: countText; visible: root.heading ? root.what : text; title: root.what; width: 76; rank: root.leads ? "title" : "strong"
        fontSizeMode: Text.HorizontalFit; color: isHead ? Theme.textSoft : root.leads ? Theme.gold : Theme.text
    }
}
