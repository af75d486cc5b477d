import QtQuick
import Look

// A footballer's stamina, strength and injury.
TableRow {
    id: root

    property bool injured: false
    property real stamina: 1

    height: heading ? 40 : Theme.rowHeight(root, 72)
    spacing: 8

    Face { id: face }
    NameCell { id: nameText; title: "Footballer" }
    Cell { id: hpText; title: "Stamina"; width: 90; font.bold: !isHead; color: isHead ? Theme.textSoft : root.stamina < 0.5 ? Theme.poor : root.stamina < 0.8 ? Theme.fair : Theme.good }
    Cell { id: abilityText; title: "Strength"; width: 90; rank: "strong" }
    Icon { width: 32; height: parent.height; name: root.injured ? "personal_injury" : ""; size: 30; color: Theme.poor }
    Cell { id: injuredText; title: "Injured"; width: 84; opacity: isHead || root.injured ? 1 : 0; color: isHead || !root.injured ? Theme.textSoft : Theme.poor }
}
