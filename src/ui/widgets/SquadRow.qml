import QtQuick
import Look

// A footballer among the men of his club.
TableRow {
    id: root

    property bool captain: false

    // For whoever leads him.
    property bool condition: false
    property int cards: 0
    property bool injured: false

    height: heading ? 36 : Theme.rowHeight(root, 72)

    Cell { id: numberText; title: "No."; width: 52; rank: "strong" }
    Face { id: face }
    NameCell { id: nameText; title: "Footballer" }
    Chip { visible: root.captain && !root.condition; anchors.verticalCenter: parent.verticalCenter; text: "C"; color: Theme.gold; textColor: Theme.ink }
    Picture { id: positionIcon; width: 48; height: 48; anchors.verticalCenter: parent.verticalCenter }
    Item {
        visible: root.condition
        width: 40; height: parent.height
        Picture { visible: root.cards > 1 && root.cards < 3; x: 2; anchors.verticalCenter: parent.verticalCenter; width: 24; height: 32; picture: "Sprites/Battle/yellow" }
        Picture { visible: root.cards > 0 && !root.injured; x: root.cards === 2 ? 14 : 8; anchors.verticalCenter: parent.verticalCenter; width: 24; height: 32; picture: root.cards > 2 ? "Sprites/Battle/red" : "Sprites/Battle/yellow" }
        Icon { visible: root.injured; anchors.centerIn: parent; name: "healing"; size: 34; color: Theme.poor }
    }
    Cell { id: abilityText; visible: root.condition; title: "Skill"; width: 62; rank: "strong" }
    Cell { id: powerText; visible: root.condition; title: "Fit"; width: 62; color: root.heading ? Theme.textSoft : Number(text) < 60 ? Theme.poor : Theme.text }
    Picture { id: arrow; visible: root.condition; width: 40; height: 40; anchors.verticalCenter: parent.verticalCenter }
}
