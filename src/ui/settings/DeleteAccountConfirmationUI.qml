import QtQuick
import Look

Dialog {
    title: "Delete the account"
    accent: Theme.poor
    speaker: "lawyer"
    level: "dialogs"

    Paragraph { id: deleteWarningText }
    Paragraph { id: deleteConfirmText; color: Theme.textSoft }
    InputBox { id: deleteInput; width: parent.width; placeholder: "The word"; maximumLength: 20 }

    buttons: [
        ActionButton { id: cancelBtn; kind: "plain"; text: "Keep it"; escapeKey: true; enterKey: true },
        ActionButton { id: confirmBtn; kind: "danger"; text: "Delete" }
    ]
}
