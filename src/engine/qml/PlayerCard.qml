import QtQuick
import Look

// A footballer in a line-up. What is not said of him is hidden.
Liftable {
    id: root

    property bool own: false

    width: 108; height: 153

    Item {
        id: background
        anchors.fill: parent

        Plate {
            anchors.fill: parent
            radius: 14
            color: Theme.raised
            toColor: Theme.panel
            edge: 2
            edgeColor: root.own ? Theme.own : Theme.edge
        }
        Plate { x: 2; y: 2; width: parent.width - 4; height: 38; radius: 12; squareBelow: true; color: Theme.sunken }
        Caption { id: positionText; x: 10; y: 2; height: 38; width: 50; rank: "tiny"; font.bold: true; color: Theme.gold }
        Caption { id: positionScoreText; anchors { right: parent.right; rightMargin: 10 } y: 2; height: 38; width: 38; rank: "small"; font.bold: true; color: Theme.text; horizontalAlignment: Text.AlignRight }
        Paragraph {
            id: nameText
            x: 6; y: 42; width: parent.width - 12; height: 54
            rank: "tiny"
            font.bold: true
            color: root.own ? Theme.own : Theme.text
            lineHeight: 0.95
            maximumLineCount: 2
            elide: Text.ElideRight
        }
        Row {
            anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 22 }
            spacing: 4
            Picture { id: stateImage; visible: picture; width: 30; height: 30 }
            Icon { id: injuryImage; visible: false; name: "medical_services"; size: 28; color: Theme.poor }
            Icon { id: seriousInjuryImage; visible: false; name: "local_hospital"; size: 28; color: Theme.poor }
            Icon { id: bannedImage; visible: false; name: "block"; size: 28; color: Theme.poor }
        }
        FillBar { id: hpProgress; anchors { left: parent.left; right: parent.right; bottom: parent.bottom; margins: 8 } height: 12 }
    }

    // What the match has brought him.
    Plate {
        id: scoreBack
        visible: false
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.top; bottomMargin: -16 }
        width: 74; height: 36; radius: 18
        color: Theme.sunken
        edge: 2
        edgeColor: Theme.edge
        Caption { id: scoreText; anchors.centerIn: parent; rank: "small"; font.bold: true; color: Theme.text }
    }
    Row {
        anchors { right: parent.right; rightMargin: -8; top: parent.top; topMargin: 30 }
        spacing: -6
        Picture { id: goalImg; visible: false; width: 30; height: 30; picture: "Sprites/Battle/goal_1" }
        Picture { id: yellowCardImage; visible: false; width: 22; height: 30; picture: "Sprites/Battle/yellow" }
        Picture { id: redCardImage; visible: false; width: 22; height: 30; picture: "Sprites/Battle/red" }
    }

    // Its back, before it is turned over, and when he was sent off.
    Plate {
        id: front
        visible: false
        anchors.fill: parent
        radius: 14
        color: Theme.league
        toColor: Theme.panel
        edge: 2
        edgeColor: Theme.edge
        Picture { anchors.centerIn: parent; width: 64; height: 64; picture: "Sprites/Mark/ball"; opacity: 0.7 }
        Picture { id: frontRedCard; visible: false; anchors.centerIn: parent; width: 54; height: 72; picture: "Sprites/Battle/red" }
    }
}
