import QtQuick
import Look

// The page of a match: how it went, what its mode adds, and both squads.
ResultSheet {
    id: root

    default property alias extra: middle.data
    property bool isFinal: false // the match is the final of a cup
    property string skipText: qsTr("Show the result") // on the button while the match is told
    property string nextStep // and after it

    glance: 0.9
    buttonText: !story.isOver ? skipText : nextStep || qsTr("Continue")
    ground: story.ground
    groundHeight: pageY + story.groundEnd
    titleColor: isFinal ? Theme.gold : Theme.text

    MatchStory { id: story; isFinal: root.isFinal; isTall: root.height > 1400 }
    Item { id: middle; anchors { top: story.bottom; topMargin: 12 } width: parent.width; height: childrenRect.height }
    ListCard {
        list: squads
        anchors { left: parent.left; right: parent.right; top: middle.bottom; topMargin: middle.height > 0 ? 12 : 0; bottom: parent.bottom }
        ListArea { id: squads; anchors.fill: parent; spacing: 2; most: 1.34 }
    }

    // Confetti when the player wins a cup.
    air: Confetti { anchors.fill: parent; visible: root.isFinal && story.result === "won" }

    // A touch anywhere shows the end while the match is told. Screen readers have the button below for it.
    PageTouch { id: skipBtn; parent: root; byKeys: false; sound: ""; Accessible.ignored: true }

    ShootoutPanel { id: shootoutPanel; parent: root; z: 1; visible: false; anchors.fill: parent }
    Caption { id: flyScoreText; parent: root; z: 1; visible: false; rank: "huge" }

    IconButton { id: testBtn; parent: root; z: 1; visible: false; anchors { right: parent.right; rightMargin: 12; top: parent.top } icon: "build"; label: "Strength of both sides" }
    Card {
        id: testData
        parent: root
        visible: false
        anchors { fill: parent; margins: 28; topMargin: 104; bottomMargin: 148 }
        Paragraph { id: homeInfo; x: 16; y: 16; width: parent.width / 2 - 24; rank: "tiny"; horizontalAlignment: Text.AlignLeft }
        Paragraph { id: awayInfo; x: parent.width / 2 + 8; y: 16; width: parent.width / 2 - 24; rank: "tiny"; horizontalAlignment: Text.AlignLeft }
    }
}
