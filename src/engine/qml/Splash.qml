import QtQuick
import Look

// One great moment: a picture, few words, and the whole screen leads on.
Overlay {
    id: root

    level: "results"

    property alias picture: image.picture
    property alias title: titleText.text
    property alias text: line.text
    default property alias body: page.data

    Accessible.name: titleText.text

    entry: FadeInTransition { duration: 0.35 }
    exit: FadeOutTransition {}

    Rectangle { anchors.fill: parent; color: Theme.night }
    Picture { id: image; width: parent.width; height: parent.height * 0.8; fillMode: Image.PreserveAspectCrop }
    Rectangle {
        anchors { left: parent.left; right: parent.right; bottom: image.bottom; bottomMargin: -1 }
        height: parent.height * 0.4
        gradient: Gradient {
            GradientStop { position: 0; color: "#000E1A30" }
            GradientStop { position: 1; color: Theme.night }
        }
    }
    Touchable { id: btn; anchors.fill: parent; label: "Continue"; enterKey: true; sound: "next_step" }

    Item { id: page; anchors.fill: parent }

    Column {
        anchors { left: parent.left; right: parent.right; bottom: parent.bottom; margins: 48; bottomMargin: parent.height * 0.07 }
        spacing: 20
        Paragraph { id: titleText; rank: "huge"; lineHeight: 0.95 }
        Paragraph { id: line; rank: "strong"; font.bold: false; color: Theme.textSoft }
        Item { width: 1; height: 12 }
        Caption {
            id: hint
            anchors.horizontalCenter: parent.horizontalCenter
            rank: "small"
            text: "Touch to go on"
        }
    }
}
