import QtQuick
import Look

// A great moment: a picture over the whole screen and few words; a press anywhere leads on. `scene` names the
// picture; `thing` names one that lies on it, in a golden light. `joy` throws confetti, `coins` throws coins.
Overlay {
    id: root

    level: "results"
    readonly property bool hasSky: true // its upper end is free for notices

    property string scene
    property string thing
    property bool lit: thing
    property bool hasButtons: false // the arrow keys stop at them, not at the whole picture
    property bool joy: false
    property bool coins: false
    property bool snow: false
    property real dim: 0 // darkens the picture when there is nothing to celebrate
    property real floor: 0 // the thing stands at this height; by default it hangs in the air
    property alias picture: image.picture
    property alias stage: stage
    readonly property real wordsY: words.y
    property real ground: words.visible ? words.y : 0 // confetti fades out above this height
    property alias title: words.title
    property alias text: words.text
    property alias way: words.way
    property alias sound: btn.sound
    default property alias body: page.data

    Accessible.name: words.title
    Accessible.description: words.note

    entry: RevealTransition { thing: stage }
    exit: FadeOutTransition {}

    Rectangle { anchors { fill: parent; leftMargin: -Theme.side; rightMargin: -Theme.side } color: Theme.night }
    Picture {
        id: image; x: -Theme.side; width: parent.width + 2 * Theme.side; height: parent.height * 0.8
        picture: root.scene ? "Sprites/Splash/" + root.scene : ""; fillMode: Image.PreserveAspectCrop
    }
    Confetti { visible: root.snow; anchors.fill: image; snow: true }
    Rectangle { visible: root.dim > 0; anchors.fill: image; color: Theme.night; opacity: root.dim }
    Rectangle {
        id: dusk
        // longer texts begin higher
        readonly property real untilWords: root.ground ? (root.ground + 20 - y) / height : 1
        anchors { left: image.left; right: image.right; bottom: image.bottom; bottomMargin: -1 }
        height: parent.height * 0.28
        gradient: Gradient {
            GradientStop { position: 0; color: Qt.alpha(Theme.night, 0) }
            GradientStop { position: Math.max(0.2, Math.min(dusk.untilWords, 1)); color: Theme.night }
        }
    }
    PageTouch { id: btn; label: "Continue"; enterKey: true; escapeKey: true; byKeys: !root.hasButtons; sound: "normal_btn_click" }

    Item {
        id: stage
        anchors.horizontalCenter: parent.horizontalCenter
        y: root.floor ? root.floor - height * 0.94 : parent.height * 0.33 - height / 2
        width: Math.min(parent.height * 0.4, 520); height: width

        Picture { visible: root.lit; anchors.centerIn: parent; width: parent.width * 1.35; height: width; picture: "Sprites/Light/gold" }
        Picture { visible: picture; anchors.fill: parent; picture: root.thing || (root.scene ? "Sprites/Sticker/" + root.scene : "") }
    }
    Confetti { visible: root.joy || root.coins; anchors { fill: parent; leftMargin: -Theme.side; rightMargin: -Theme.side } coins: root.coins; ground: root.ground }
    Item { id: page; anchors.fill: parent }

    SplashWords { id: words; visible: title }
}
