import QtQuick
import Look

Splash {
    id: root

    property bool isYours: false // like isOwn, but only once the name stands still
    property bool isOwn: false // the player has won it
    property string face
    property string winner // other names turn before his stands still

    Accessible.name: congratulationsText.spoken
    Accessible.description: winner
    picture: "Sprites/Background/stage"
    joy: isYours
    ground: lines.y
    entry: RevealTransition { thing: place }

    Item {
        id: place
        x: (parent.width - width) / 2; y: root.stage.y + (root.stage.height - height) / 2
        width: root.stage.width * 1.25; height: width
        Picture { anchors.fill: parent; picture: "Sprites/Light/gold" }
        Picture { id: honorIcon; anchors.centerIn: parent; width: parent.width * 0.66; height: width }
    }
    Picture {
        id: winnerImage
        anchors.horizontalCenter: parent.horizontalCenter
        y: lines.y - height
        width: Math.min(lines.y - place.y - place.height * 0.8, 320); height: width
        picture: root.face.replace("/CoachFace/", "/Speaker/").replace("/Face/", "/Bust/")
    }
    SplashLines {
        id: lines
        Paragraph { id: congratulationsText; rank: "strong"; color: Theme.gold }
        Paragraph { id: nameText; rank: "huge"; font.pixelSize: 60; lineHeight: 0.95; color: root.isOwn ? Theme.own : Theme.text; spoken: root.winner; Accessible.ignored: true }
        Paragraph { id: sorryText; rank: "strong"; font.bold: false; color: Theme.textSoft; text: "Not you, this time. You clapped very convincingly." }
        Paragraph { id: ownText; rank: "strong"; font.bold: false; color: Theme.own; text: "You. They mean you. Stand up." }
    }
}
