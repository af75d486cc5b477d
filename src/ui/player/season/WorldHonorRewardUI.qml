import QtQuick
import Look

Splash {
    id: root

    picture: "Sprites/Background/stage"

    Item {
        id: stage
        anchors.horizontalCenter: parent.horizontalCenter
        y: parent.height * 0.33 - height / 2
        width: Math.min(parent.height * 0.5, 620); height: width
        Picture { anchors.fill: parent; picture: "Sprites/Light/gold" }
        Picture { id: honorIcon; anchors.centerIn: parent; width: parent.width * 0.62; height: width }
    }
    Column {
        anchors { left: parent.left; right: parent.right; margins: 48; bottom: goOn.top; bottomMargin: parent.height * 0.05 }
        spacing: 20
        Paragraph { id: congratulationsText; rank: "strong"; color: Theme.gold }
        Paragraph { id: nameText; rank: "huge"; font.pixelSize: 60; lineHeight: 0.95 }
        Paragraph { id: sorryText; rank: "strong"; font.bold: false; color: Theme.textSoft; text: "Not you, this time. You clapped very convincingly." }
        Paragraph { id: ownText; rank: "strong"; font.bold: false; color: Theme.own; text: "You. They mean you. Stand up." }
    }
    Caption { id: goOn; anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: parent.height * 0.07 } rank: "small"; text: "Touch to go on" }
}
