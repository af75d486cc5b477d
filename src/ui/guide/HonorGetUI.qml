import QtQuick
import Look

// Leaves the bar in sight, because the honour flies to one of its tabs.
Overlay {
    id: root

    property string count // "2 / 3"; empty for a single honour

    level: "results"
    Accessible.name: nameText.text

    entry: FadeInTransition {}
    exit: FadeOutTransition { duration: 0.15 }

    Item {
        anchors { fill: parent; bottomMargin: Theme.bar }
        Rectangle { anchors { fill: parent; leftMargin: -Theme.side; rightMargin: -Theme.side } color: Theme.night }
        Picture { id: place; x: -Theme.side; width: parent.width + 2 * Theme.side; height: parent.height * 0.8; fillMode: Image.PreserveAspectCrop; picture: "Sprites/Background/stage" }
        Rectangle {
            id: dusk
            anchors { left: place.left; right: place.right; bottom: place.bottom; bottomMargin: -1 }
            height: parent.height * 0.3
            gradient: Gradient {
                GradientStop { position: 0; color: Qt.alpha(Theme.night, 0) }
                GradientStop { position: Math.max(0.2, Math.min((words.y + 20 - dusk.y) / dusk.height, 1)); color: Theme.night }
            }
        }
    }
    component Aside: Rectangle { width: Theme.side; height: Theme.bar; anchors.bottom: parent.bottom; color: Theme.night }
    Aside { anchors.right: parent.left }
    Aside { anchors.left: parent.right }
    PageTouch { id: btn; label: "Continue"; enterKey: true; escapeKey: true; sound: "" }
    Confetti { anchors { fill: parent; leftMargin: -Theme.side; rightMargin: -Theme.side } ground: words.y }

    Item {
        id: stage
        anchors.horizontalCenter: parent.horizontalCenter
        y: Math.min(parent.height * 0.34 - height / 2, words.y - height - 20)
        width: Math.min(parent.height * 0.36, 480); height: width

        Item {
            id: haloGroup
            anchors.centerIn: parent
            width: 10; height: 10
            component Light: Picture { anchors.centerIn: parent; width: 640; height: width; picture: "Sprites/Light/gold"; smooth: true }
            Light {}
            Light { rotation: 15 }
        }
        Picture { id: halo; anchors.centerIn: parent; width: 220; height: 220; picture: "Sprites/Light/burst" }
        Picture { id: honorImg; anchors.fill: parent }
    }
    Column {
        id: words
        anchors { left: parent.left; right: parent.right; bottom: parent.bottom; margins: 48; bottomMargin: Theme.bar + parent.height * 0.05 }
        spacing: 14
        Paragraph { rank: "strong"; color: Theme.textSoft; text: "This one is yours" }
        Paragraph { id: nameText; rank: "huge"; color: Theme.gold; font.pixelSize: 60; lineHeight: 0.95 }
        Paragraph { id: whatForText; visible: text; color: Theme.textSoft }
        // The engraving, with the winner's name.
        Chip { id: plaque; visible: text; anchors.horizontalCenter: parent.horizontalCenter; height: 52; color: Theme.sunken; edge: 2; edgeColor: Theme.gold; textColor: Theme.gold }
        Item { width: 1; height: 8 }
        Row {
            anchors.horizontalCenter: parent.horizontalCenter
            spacing: 14
            Caption { rank: "small"; text: "Click to put it on the shelf" }
            Caption { visible: text; rank: "small"; color: Theme.gold; text: root.count }
        }
    }
}
