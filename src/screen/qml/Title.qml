import QtQuick
import Look

// The name of the game. It has the same place on every screen until the player begins to play.
Column {
    anchors.horizontalCenter: parent.horizontalCenter
    y: Math.max(parent.height * 0.075, 84)
    spacing: -14

    Caption {
        anchors.horizontalCenter: parent.horizontalCenter
        rank: "huge"
        text: "KICKVALE"
        font { pixelSize: 104; letterSpacing: 4; italic: true }
        style: Text.Raised
        styleColor: Theme.sunken
    }
    Plate {
        anchors.horizontalCenter: parent.horizontalCenter
        width: 300; height: 8; radius: 4
        color: Theme.gold
    }
}
