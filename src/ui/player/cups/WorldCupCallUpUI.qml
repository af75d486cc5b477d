import QtQuick
import Look

// Tells whether the footballer is in his country's team: with his new shirt, or with a sad picture.
Splash {
    id: root

    property bool isCalledUp: false

    Accessible.name: callUpText.spoken
    floor: ["no_call", "not_there"].includes(scene) ? height * 0.672 - 84 : 0 // the seat of the sofa in these scenes
    picture: isCalledUp ? "Sprites/Background/locker_room" : scene ? "Sprites/Splash/" + scene : ""
    joy: isCalledUp
    ground: lines.y
    entry: RevealTransition { thing: root.isCalledUp ? peg : root.stage }

    Item {
        id: peg
        visible: root.isCalledUp
        x: (parent.width - width) / 2; y: root.stage.y + (root.stage.height - height) / 2
        width: root.stage.width * 1.2; height: width

        Picture { anchors.centerIn: parent; width: parent.width * 1.25; height: width; picture: "Sprites/Light/gold" }
        Shirt { id: shirt; width: parent.width; pale: true }
    }
    Picture {
        id: flag; visible: !root.isCalledUp; x: root.floor ? 24 : (parent.width - width) / 2
        y: root.floor ? root.floor - height : root.stage.y + root.stage.height - 12; width: 112; height: 112
    }
    SplashLines {
        id: lines
        Paragraph { id: desText; rank: "strong"; font.bold: false; color: Theme.textSoft }
        Paragraph { id: callUpText; rank: "huge"; font.pixelSize: root.isCalledUp ? 60 : 46; lineHeight: 0.95; color: root.isCalledUp ? Theme.gold : Theme.text }
    }
}
