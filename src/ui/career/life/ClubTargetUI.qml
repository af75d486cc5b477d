import QtQuick
import Look

// The board sits behind a long table. First it talks, then it says what it wants.
Overlay {
    id: root

    property string before // where his club was last year

    level: "results"
    Accessible.name: "Season target"

    entry: FadeInTransition { duration: 0.35 }
    exit: FadeOutTransition {}

    Rectangle { anchors.fill: parent; color: Theme.night }
    Picture { id: desImage; width: parent.width; height: parent.height * 0.5; fillMode: Image.PreserveAspectCrop }
    Touchable { id: hidden; anchors.fill: parent; label: "Go on"; enterKey: true; escapeKey: true; sound: "" }

    Card {
        id: speech
        anchors { left: parent.left; right: parent.right; top: desImage.bottom; margins: Theme.margin; topMargin: -48 }
        height: words.height + 2 * Theme.inner
        accent: Theme.gold

        Column {
            id: words
            x: Theme.inner; y: Theme.inner
            width: parent.width - 2 * x
            spacing: Theme.gap
            Paragraph { id: desText; height: Math.max(implicitHeight, 40); rank: "strong"; color: Theme.textSoft }
            Paragraph { id: lectureText; visible: text; lineHeight: 1.25 }
        }
    }
    // What it comes to, beside what there was.
    Column {
        anchors { left: parent.left; right: parent.right; margins: 48 }
        y: speech.y + speech.height + Math.max((closeBtn.y - speech.y - speech.height - height) / 2, 24)
        spacing: 14

        Paragraph {
            id: targetText
            property bool large: false
            rank: large ? "title" : "strong"
            font.pixelSize: large ? 44 : Theme.strong
            lineHeight: large ? 1 : 1.1
        }
        Row {
            visible: root.before && closeBtn.interactable
            anchors.horizontalCenter: parent.horizontalCenter
            spacing: 8
            Caption { height: 36; color: Theme.textSoft; text: "Last season:" }
            Caption { height: 36; font.bold: true; text: root.before }
        }
    }
    Caption {
        visible: hidden.interactable
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: parent.height * 0.06 }
        rank: "small"
        text: "Touch to go on"
    }
    ActionButton {
        id: closeBtn
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 32 }
        width: 420; height: 96
        enterKey: true
        escapeKey: true
    }
}
