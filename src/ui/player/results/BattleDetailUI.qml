import QtQuick
import Look

ResultSheet {
    id: root

    property bool isFinal: false // a cup will be handed over

    ground: story.ground
    groundHeight: pageY + story.groundEnd
    titleColor: isFinal ? Theme.gold : Theme.text

    MatchStory { id: story; isFinal: root.isFinal; isTall: root.height > 1400 }
    OwnMatchCard { id: own; anchors { top: story.bottom; topMargin: 12 } }
    Card {
        anchors { left: parent.left; right: parent.right; top: own.bottom; topMargin: 12; bottom: parent.bottom }
        ListArea { id: squads; anchors { fill: parent; margins: 8 } spacing: 2; whole: true }
    }

    // A cup is won, or something happens that he will tell his grandchildren.
    Confetti {
        parent: root
        anchors.fill: parent
        visible: root.isFinal && story.result === "won" || own.verdict === "firstGoal" || own.verdict === "hatTrick"
    }

    // While the match is told, a touch anywhere shows the end.
    Touchable { id: skipBtn; anchors.fill: parent; label: "Show the result"; sound: "" }

    Icon {
        id: arrow
        visible: false
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 8 }
        name: "arrow_downward"; size: 72
        color: Theme.gold
    }

    ShootoutPanel { id: shootoutPanel; parent: root; visible: false; anchors.fill: parent }
    Caption { id: flyScoreText; parent: root; visible: false; rank: "huge" }

    IconButton { id: testBtn; parent: root; visible: false; anchors { right: parent.right; rightMargin: 12; top: parent.top } icon: "build"; label: "Strength of both sides" }
    Card {
        id: testData
        visible: false
        anchors.fill: parent
        Paragraph { id: homeInfo; x: 16; y: 16; width: parent.width / 2 - 24; rank: "tiny"; horizontalAlignment: Text.AlignLeft }
        Paragraph { id: awayInfo; x: parent.width / 2 + 8; y: 16; width: parent.width / 2 - 24; rank: "tiny"; horizontalAlignment: Text.AlignLeft }
    }
}
