import QtQuick
import Look

Splash {
    id: root

    picture: "Sprites/Background/stage"

    Picture { id: honorIcon; anchors.horizontalCenter: parent.horizontalCenter; y: parent.height * 0.16; width: 320; height: 320 }
    Column {
        anchors { left: parent.left; right: parent.right; margins: 48; top: honorIcon.bottom; topMargin: 48 }
        spacing: 24
        Paragraph { id: congratulationsText; rank: "strong"; color: Theme.gold }
        Paragraph { id: nameText; rank: "huge"; font.pixelSize: 60; lineHeight: 0.95 }
        Paragraph { id: sorryText; rank: "strong"; font.bold: false; color: Theme.textSoft; text: "Not you, this time. You clapped very convincingly." }
        Paragraph { id: ownText; rank: "strong"; font.bold: false; color: Theme.own; text: "You. They mean you. Stand up." }
    }
}
