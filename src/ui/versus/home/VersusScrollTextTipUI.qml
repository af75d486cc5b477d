import QtQuick
import Look

LargeDialog {
    level: "results" // it waits in the queue of results
    accent: Theme.versus
    speaker: "board"

    Paragraph { id: desText }

    buttons: ActionButton { id: confirmBtn; text: "All right"; enterKey: true }
}
