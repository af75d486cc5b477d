import QtQuick
import Look

MatchSheet {
    id: root

    OwnMatchCard { id: own }

    // Confetti for first goals and hat-tricks.
    air: Confetti { anchors.fill: parent; visible: ["firstGoal", "firstMatchAndGoal", "hatTrick"].includes(own.verdict) }

    Icon {
        id: arrow
        parent: root
        visible: false
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 148 }
        name: "arrow_downward"; size: 72
        color: Theme.gold
    }
}
