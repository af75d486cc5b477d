import QtQuick
import Look

LargeDialog {
    title: "You are famous now"
    accent: Theme.gold
    picture: "Sprites/GameEventIcon/photo"

    Paragraph { id: result; rank: "huge"; color: Theme.gold }
    Paragraph { id: contentText; text: "They paid, and you smiled." }

    buttons: ActionButton { id: confirmBtn; text: "All right"; enterKey: true }
}
