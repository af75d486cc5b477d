import QtQuick
import Look

LargeDialog {
    title: "You are famous now"
    accent: Theme.gold

    // He is the one in the picture.
    Item {
        width: parent.width; height: 300
        clip: true
        Picture { anchors.fill: parent; picture: "Sprites/Background/stage"; fillMode: Image.PreserveAspectCrop }
        Picture { id: portrait; x: 40; anchors.bottom: parent.bottom; width: 280; height: width }
        Picture { anchors { right: parent.right; rightMargin: 24; verticalCenter: parent.verticalCenter } width: 240; height: width; picture: "Sprites/Sticker/photo" }
    }
    Paragraph { id: result; rank: "huge"; color: Theme.gold }
    Paragraph { id: contentText; text: "They paid, and you smiled." }

    buttons: ActionButton { id: confirmBtn; text: "All right"; enterKey: true }
}
