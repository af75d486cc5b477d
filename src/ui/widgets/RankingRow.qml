import QtQuick
import Look

// A footballer among the best of a competition. `what` names what is counted, above the column.
TableRow {
    id: root

    property string what

    height: heading ? 36 : Theme.rowHeight(root, 64)

    Cell { id: rankText; title: "#"; width: 44; font.bold: true }
    Picture { id: clubIcon; width: 44; height: 44; anchors.verticalCenter: parent.verticalCenter }
    Cell { id: playerNameText; title: "Footballer"; fills: true }
    Cell { id: clubNameText; title: "Club"; fills: true; rank: "small" }
    Cell { id: countText; title: root.what; width: 110; rank: "strong" }
}
