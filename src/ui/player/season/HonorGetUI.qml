import QtQuick
import Look

// The bar of the pages shows below: there the honour goes.
Overlay {
    id: root

    property string count // "2 of 3" when there are several

    level: "results"
    Accessible.name: nameText.text

    entry: FadeInTransition {}
    exit: FadeOutTransition { duration: 0.15 }

    Rectangle { anchors.fill: parent; color: Theme.night; opacity: 0.93 }
    Touchable { id: btn; anchors.fill: parent; label: "Continue"; enterKey: true; escapeKey: true; sound: "" }

    Item {
        id: stage
        anchors.horizontalCenter: parent.horizontalCenter
        y: parent.height * 0.36 - height / 2
        width: 360; height: 360

        Item {
            id: haloGroup
            anchors.centerIn: parent
            width: 10; height: 10
            component Light: Picture { anchors.centerIn: parent; width: 640; height: width; picture: "Sprites/Light/gold"; smooth: true }
            Light {}
            Light { rotation: 15 }
        }
        Plate { id: halo; anchors.centerIn: parent; width: 220; height: 220; radius: 110; color: "#55FFFFFF" }
        Picture { id: honorImg; anchors.fill: parent }
    }
    Column {
        id: words
        anchors { left: parent.left; right: parent.right; top: stage.bottom; topMargin: 56; margins: 48 }
        spacing: 16
        Paragraph { rank: "strong"; color: Theme.textSoft; text: "This one is yours" }
        Paragraph { id: nameText; rank: "huge"; color: Theme.gold; font.pixelSize: 56; lineHeight: 0.95 }
        Paragraph { id: descText; color: Theme.textSoft }
        Caption { anchors.horizontalCenter: parent.horizontalCenter; visible: text; rank: "small"; text: root.count }
    }
}
