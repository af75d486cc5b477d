import QtQuick
import Look

LargeDialog {
    accent: Theme.versus
    speaker: "board"

    Paragraph { id: desText }

    buttons: ActionButton { id: confirmBtn; text: "All right"; enterKey: true }
}
