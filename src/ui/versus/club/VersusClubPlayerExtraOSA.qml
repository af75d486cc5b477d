import QtQuick
import Look

// A footballer with what the doctor knows of him.
TableRow {
    id: root

    property bool injured: false

    height: heading ? 40 : Theme.rowHeight(root, 72)
    spacing: 8

    Face { id: face }
    NameCell { id: nameText; title: "Footballer" }
    Cell { id: abilityText; title: "Skill"; width: 56; rank: "strong" }
    Cell { id: hpText; title: "Fit"; width: 56 }
    Icon { width: 32; height: parent.height; name: root.injured ? "personal_injury" : ""; size: 30; color: Theme.poor }
    Cell { id: injuredText; title: "Injured"; width: 84; opacity: isHead || root.injured ? 1 : 0; color: isHead || !root.injured ? Theme.textSoft : Theme.poor }
}
