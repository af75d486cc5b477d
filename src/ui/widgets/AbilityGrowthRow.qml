import QtQuick
import Look

// What became of an ability in a season: where it was, what was added, and how much of the work went into it.
TableRow {
    id: root

    property bool hasGrown: false

    height: heading ? 36 : Theme.rowHeight(root, 52)

    Cell { id: nameText; title: "Ability"; fills: true }
    Cell { id: levelText; title: "Before"; width: 80; rank: "small" }
    Cell { id: addLevelText; title: "Since"; width: 64; font.bold: !root.heading; color: root.heading ? Theme.textSoft : root.hasGrown ? Theme.good : Theme.textFaint }
    FillBar { id: progress; visible: !root.heading; width: 200; anchors.verticalCenter: parent.verticalCenter }
    Cell { visible: root.heading; title: "Work"; width: 200 }
}
