import QtQuick
import Look

LargeDialog {
    level: "results" // it waits its turn among them
    accent: Theme.versus
    speaker: "board"

    Paragraph { id: desText }

    buttons: ActionButton { id: confirmBtn; text: "All right"; enterKey: true }
}
