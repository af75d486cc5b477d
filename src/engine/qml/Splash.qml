import QtQuick
import Look

// One great moment: a picture, few words, and the whole screen leads on.
Overlay {
    id: root

    level: "results"

    property alias picture: image.picture
    property alias title: words.title
    property alias text: words.text
    default property alias body: page.data

    Accessible.name: words.title

    entry: FadeInTransition { duration: 0.35 }
    exit: FadeOutTransition {}

    Rectangle { anchors.fill: parent; color: Theme.night }
    Picture { id: image; width: parent.width; height: parent.height * 0.8; fillMode: Image.PreserveAspectCrop }
    Rectangle {
        anchors { left: parent.left; right: parent.right; bottom: image.bottom; bottomMargin: -1 }
        height: parent.height * 0.28
        gradient: Gradient {
            GradientStop { position: 0; color: "#000E1A30" }
            GradientStop { position: 1; color: Theme.night }
        }
    }
    Touchable { id: btn; anchors.fill: parent; label: "Continue"; enterKey: true; escapeKey: true; sound: "next_step" }

    Item { id: page; anchors.fill: parent }

    SplashWords { id: words; visible: title }
}
