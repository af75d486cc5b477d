import QtQuick
import Look

// A footballer among the men of his club.
TableRow {
    id: root

    property bool captain: false

    height: heading ? 36 : Theme.rowHeight(root, 60)

    Cell { id: numberText; title: "No."; width: 64; rank: "strong" }
    Cell { id: nameText; title: "Footballer"; fills: true }
    Chip { visible: root.captain; anchors.verticalCenter: parent.verticalCenter; text: "C"; color: Theme.gold; textColor: Theme.ink }
    Cell { id: roleText; title: "Position"; width: 210; rank: "small"; horizontalAlignment: Text.AlignLeft }
}
