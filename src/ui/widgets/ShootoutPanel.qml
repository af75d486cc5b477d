import QtQuick
import Look

// A shoot-out over the sheet of its match: the takers of both sides, and the score between them.
Item {
    // The rest of the ground goes quiet.
    Item {
        id: backGround
        anchors.fill: parent
        Backdrop { place: "stadium"; dim: 0.5 }
    }

    Item {
        id: scorePanel
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.verticalCenter; bottomMargin: 190 }
        width: parent.width - 56; height: 220

        component Side: Paragraph { y: 130; width: 220; height: 64; font.bold: true; lineHeight: 0.95; maximumLineCount: 2; elide: Text.ElideRight }

        Picture { id: shootoutHomeClubIcon; x: 54; width: 112; height: 112 }
        Side { id: shootoutHomeClubName }
        Plate { anchors.horizontalCenter: parent.horizontalCenter; y: 2; width: 226; height: 122; radius: 22; color: Theme.sunken; edge: 3; edgeColor: Theme.gold }
        Caption { anchors.horizontalCenter: parent.horizontalCenter; y: -48; height: 44; rank: "title"; color: Theme.gold; text: "Penalties" }
        Caption { id: shootoutScore; anchors.horizontalCenter: parent.horizontalCenter; y: 14; height: 96; rank: "huge" }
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
