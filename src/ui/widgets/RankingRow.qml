import QtQuick
import Look

// A footballer among the best of a competition. `what` names what is counted, above the column.
TableRow {
    id: root

    property string what
    property bool leads: false // the first row: he is shown larger, before the colours of his side

    readonly property real rowHeight: Theme.rowHeight(root, 72)

    height: heading ? 36 : leads ? 2 * rowHeight + 2 : rowHeight // the list ends with a whole row

    Leader { id: leader; parent: root; visible: root.leads; face: face.picture; side: clubIcon.picture }

    Item { visible: root.leads; width: leader.width - 18; height: parent.height }
    Cell { id: rankText; visible: !root.leads; title: "#"; width: 44; font.bold: true }
    Face { id: face; visible: !root.leads }
    NameCell { id: playerNameText; title: "Footballer"; rank: root.leads ? "strong" : "body" }
    Picture { id: clubIcon; visible: !root.leads; width: 48; height: 48; anchors.verticalCenter: parent.verticalCenter }
    Cell {
        id: countText; title: root.what; width: 110; rank: root.leads ? "huge" : "strong"; fontSizeMode: Text.HorizontalFit
        color: root.heading ? Theme.textSoft : root.leads ? Theme.gold : root.own ? Theme.own : Theme.text
    }
}
