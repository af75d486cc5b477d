import QtQuick
import Look

MatchSheet {
    id: root

    OwnMatchCard { id: own }

    // Confetti for first goals and hat-tricks.
    air: Confetti { anchors.fill: parent; visible: ["firstGoal", "firstMatchAndGoal", "hatTrick"].includes(own.verdict) }

    // The guide's arrow points at the main button from its side, because the ratings stand above it.
    Item {
        parent: root
        x: 36; y: root.buttonY + 12; width: 72; height: 72
        rotation: -90
        Icon { id: arrow; visible: false; anchors.fill: parent; name: "arrow_downward"; size: 72; color: Theme.gold }
    }
}
