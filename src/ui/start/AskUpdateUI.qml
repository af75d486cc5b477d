import QtQuick
import Look

Dialog {
    level: "dialogs"
    title: "New boots have arrived"
    speaker: "Sprites/Object/boot"

    Paragraph { text: "There is a newer version of the game. Your careers come along." }

    buttons: [
        ActionButton { id: cancelBtn; kind: "plain"; text: "Not now"; escapeKey: true },
        ActionButton { id: confirmBtn; text: "Update"; enterKey: true }
    ]
}
