import QtQuick
import Look

// A footballer among the men of his club.
TableRow {
    id: root

    property bool captain: false

    height: heading ? 36 : Theme.rowHeight(root, 72)

    Cell { id: numberText; title: "No."; width: 52; rank: "strong" }
    Face { id: face }
    NameCell { id: nameText; title: "Footballer" }
    Chip { visible: root.captain; anchors.verticalCenter: parent.verticalCenter; text: "C"; color: Theme.gold; textColor: Theme.ink }
    Picture { id: positionIcon; width: 48; height: 48; anchors.verticalCenter: parent.verticalCenter }
}
