import QtQuick
import Look

// A shoot-out over the sheet of its match: the takers of both sides, and the score between them.
Item {
    Rectangle { id: backGround; anchors.fill: parent; color: "#050A14"; opacity: 0.92 }

    Item {
        id: scorePanel
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.verticalCenter; bottomMargin: 190 }
        width: parent.width - 56; height: 220

        component Side: Paragraph { y: 130; width: 220; height: 64; font.bold: true; lineHeight: 0.95; maximumLineCount: 2; elide: Text.ElideRight }

        Picture { id: shootoutHomeClubIcon; x: 54; width: 112; height: 112 }
        Side { id: shootoutHomeClubName }
        Caption { anchors.horizontalCenter: parent.horizontalCenter; rank: "strong"; color: Theme.gold; text: "Penalties" }
        Caption { id: shootoutScore; anchors.horizontalCenter: parent.horizontalCenter; y: 36; height: 84; rank: "huge" }
        Picture { id: shootoutAwayClubIcon; x: parent.width - 166; width: 112; height: 112 }
        Side { id: shootoutAwayClubName; x: parent.width - width }
    }

    component Takers: Card {
        y: parent.height / 2 - 170
        width: parent.width / 2 - 36; height: 356
    }
    Takers {
        id: homePanel
        x: 28
        Column { id: homeShootPlayer; x: 8; y: 10; width: parent.width - 16; spacing: 4 }
    }
    Takers {
        id: awayPanel
        x: parent.width / 2 + 8
        Column { id: awayShootPlayer; x: 8; y: 10; width: parent.width - 16; spacing: 4 }
    }
}
