import QtQuick
import Look

// A footballer among the best of a competition. `what` names what is counted, above the column.
TableRow {
    id: root

    property string what

    height: heading ? 36 : Theme.rowHeight(root, 72)

    Cell { id: rankText; title: "#"; width: 44; font.bold: true }
    Face { id: face }
    NameCell { id: playerNameText; title: "Footballer" }
    Picture { id: clubIcon; width: 48; height: 48; anchors.verticalCenter: parent.verticalCenter }
    Cell { id: countText; title: root.what; width: 110; rank: "strong" }
}
