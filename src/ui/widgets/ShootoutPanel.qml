import QtQuick
import Look

// A shoot-out, which covers the sheet of its match: the score, the goal, and the takers of both sides.
Item {
    id: root

    property string ground

    readonly property real bar: 150 + Math.max(0, height - 1080) * 0.14 // height of the goal: more in tall windows
    readonly property real horizon: 240 + bar
    readonly property real rowHeight: Math.min(64 + Math.max(0, height - 1080) * 0.07, 98)

    Item {
        id: backGround
        anchors.fill: parent

        Ground { height: root.horizon; picture: root.ground }
        PenaltyGoal { id: goal; x: -Theme.side; y: root.horizon - 0.94 * bar; width: parent.width + 2 * Theme.side; height: parent.height - y; bar: root.bar }
    }

    Item {
        id: scorePanel
        width: parent.width; height: 220

        component Side: Paragraph { y: 142; width: 234; Squeeze.room: width; height: 72; font.bold: true; lineHeight: 0.9; maximumLineCount: 2; elide: Text.ElideRight }

        Rectangle { x: -Theme.side; y: 142; width: parent.width + 2 * Theme.side; height: 72; color: Theme.sunken; opacity: 0.84 }
        Side { id: shootoutHomeClubName; x: 8 }
        Picture { id: shootoutHomeClubIcon; x: 69; y: 30; width: 112; height: 112 }
        Plate { anchors.horizontalCenter: parent.horizontalCenter; y: 62; width: 226; height: 122; radius: 22; color: Theme.sunken; edge: 3; edgeColor: Theme.gold }
        Caption { anchors.horizontalCenter: parent.horizontalCenter; y: 12; height: 44; rank: "title"; color: Theme.gold; text: "Penalty shoot-out" }
        Caption { id: shootoutScore; anchors.horizontalCenter: parent.horizontalCenter; y: 74; height: 96; rank: "huge" }
        Side { id: shootoutAwayClubName; x: parent.width - width - 8 }
        Picture { id: shootoutAwayClubIcon; x: parent.width - 181; y: 30; width: 112; height: 112 }
    }

    component Takers: Card {
        y: parent.height - height - 148
        width: parent.width / 2 - 36; height: 5 * root.rowHeight + 36
    }
    Takers {
        id: homePanel
        x: 28
        Column { id: homeShootPlayer; x: 8; y: 10; width: parent.width - 16; spacing: 4; readonly property real rowHeight: root.rowHeight }
    }
    Takers {
        id: awayPanel
        x: parent.width / 2 + 8
        Column { id: awayShootPlayer; x: 8; y: 10; width: parent.width - 16; spacing: 4; readonly property real rowHeight: root.rowHeight }
    }
}
