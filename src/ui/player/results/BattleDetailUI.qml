import QtQuick
import Look

MatchSheet {
    id: root

    OwnMatchCard { id: own }

    // Confetti for first goals, hat-tricks and the last match.
    air: Confetti { anchors.fill: parent; visible: ["firstGoal", "firstMatchAndGoal", "lastMatch", "hatTrick"].includes(own.verdict) }

    Icon {
        id: arrow
        parent: root
        visible: false
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 148 }
        name: "arrow_downward"; size: 72
        color: Theme.gold
    }
}
