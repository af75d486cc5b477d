import QtQuick
import Look

MatchSheet {
    id: root

    OwnMatchCard { id: own }

    // Something that he will tell his grandchildren.
    air: Confetti { anchors.fill: parent; visible: own.verdict === "firstGoal" || own.verdict === "hatTrick" }

    Icon {
        id: arrow
        parent: root
        visible: false
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 148 }
        name: "arrow_downward"; size: 72
        color: Theme.gold
    }

    IconButton { id: testBtn; parent: root; visible: false; anchors { right: parent.right; rightMargin: 12; top: parent.top } icon: "build"; label: "Strength of both sides" }
    Card {
        id: testData
        parent: root
        visible: false
        anchors { fill: parent; margins: 28; topMargin: 104; bottomMargin: 148 }
        Paragraph { id: homeInfo; x: 16; y: 16; width: parent.width / 2 - 24; rank: "tiny"; horizontalAlignment: Text.AlignLeft }
        Paragraph { id: awayInfo; x: parent.width / 2 + 8; y: 16; width: parent.width / 2 - 24; rank: "tiny"; horizontalAlignment: Text.AlignLeft }
    }
}
