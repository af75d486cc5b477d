import QtQuick
import Look

LargeDialog {
    accent: Theme.versus

    Paragraph { id: desText }

    buttons: ActionButton { id: confirmBtn; text: "All right"; enterKey: true }
}
