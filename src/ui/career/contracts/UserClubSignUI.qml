import QtQuick
import Look

// The shirt of the new club, held up for the photographers.
Overlay {
    id: root

    level: "results"
    Accessible.name: clubName.text

    entry: RevealTransition { thing: stage }
    exit: FadeOutTransition {}

    Backdrop { place: "press"; dim: 0.2; anchors.bottomMargin: parent.height * 0.2 }
    Rectangle {
        id: dusk
        readonly property real untilWords: (words.y + 20 - y) / height // a name of three lines begins above the floor
        anchors { left: parent.left; right: parent.right; bottom: parent.bottom; leftMargin: -Theme.side; rightMargin: -Theme.side }
        height: parent.height * 0.5
        gradient: Gradient {
            GradientStop { position: 0; color: Qt.alpha(Theme.night, 0) }
            GradientStop { position: Math.max(0.2, Math.min(dusk.untilWords, 0.55)); color: Theme.night }
        }
    }
    PageTouch { id: closeBtn; label: "Continue"; enterKey: true; escapeKey: true }

    Item {
        id: stage
        anchors.horizontalCenter: parent.horizontalCenter
        y: parent.height * 0.32 - height / 2
        width: Math.min(parent.height * 0.48, 600); height: width

        Picture { id: light1; anchors.fill: parent; anchors.margins: -30; picture: "Sprites/Light/gold" }
        Picture { id: light2; anchors { fill: parent; margins: 20 } picture: "Sprites/Light/white" }
        Shirt { id: shirt; anchors.centerIn: parent; width: parent.width * 0.86 }
        Picture { id: clubIcon; x: parent.width * 0.02; y: parent.height * 0.6; width: parent.width * 0.34; height: width }
    }
    Column {
        id: words
        readonly property bool spoken: true
        anchors { left: parent.left; right: parent.right; bottom: continueText.top; margins: 48; bottomMargin: 28 }
        spacing: 18

        Paragraph { id: clubName; rank: "huge"; font.pixelSize: 56; lineHeight: 0.95 }
        Paragraph { rank: "strong"; font.bold: false; color: Theme.textSoft; text: "The ink is dry, and somebody has put the kettle on." }
    }
    Caption {
        id: continueText
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: parent.height * 0.06 + Math.max(parent.height - 1280, 0) * 0.3 }
        rank: "small"
        color: Theme.text
        text: "Click to go on"
    }
}
