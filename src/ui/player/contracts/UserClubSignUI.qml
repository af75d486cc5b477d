import QtQuick
import Look

// The handshake. The badge stands in the light, and that is the whole screen.
Overlay {
    id: root

    level: "results"
    Accessible.name: clubName.text

    entry: FadeInTransition { duration: 0.35 }
    exit: FadeOutTransition {}

    Backdrop { place: "stadium"; dim: 0.25 }
    Rectangle {
        anchors.bottom: parent.bottom
        width: parent.width; height: parent.height * 0.55
        gradient: Gradient {
            GradientStop { position: 0; color: "#000E1A30" }
            GradientStop { position: 0.5; color: Theme.night }
        }
    }
    Touchable { id: closeBtn; anchors.fill: parent; label: "Continue"; enterKey: true; escapeKey: true }

    Item {
        id: stage
        anchors { horizontalCenter: parent.horizontalCenter; verticalCenter: parent.verticalCenter; verticalCenterOffset: -150 }
        width: root.height > 1200 ? 620 : 520; height: width

        Picture { id: light1; anchors.fill: parent; picture: "Sprites/Light/gold" }
        Picture { id: light2; anchors { fill: parent; margins: 40 } picture: "Sprites/Light/white" }
        Picture { id: clubIcon; anchors.centerIn: parent; width: parent.width / 2; height: width }
    }
    Column {
        anchors { left: parent.left; right: parent.right; top: stage.bottom; margins: 48; topMargin: root.height > 1200 ? -30 : -50 }
        spacing: 18

        Paragraph { id: clubName; rank: "huge"; font.pixelSize: 60; lineHeight: 0.95 }
        Paragraph { rank: "strong"; font.bold: false; color: Theme.textSoft; text: "The ink is dry, and somebody has put the kettle on." }
    }
    Caption {
        id: continueText
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: parent.height * 0.06 }
        rank: "small"
        color: Theme.text
        text: "Touch to go on"
    }
}
