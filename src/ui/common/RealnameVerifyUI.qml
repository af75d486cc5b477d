import QtQuick
import Look

Dialog {
    level: "dialogs"
    title: "Who is playing?"
    closable: false
    speaker: "lawyer"

    Paragraph { text: "The law of your country asks for your age. Enter your name and the number of your identity card. You do this only once." }
    InputBox { id: nameText; width: parent.width; placeholder: "Name" }
    InputBox { id: idText; width: parent.width; placeholder: "Number of the identity card" }
    Paragraph { id: errorText; color: Theme.poor; text: "That could not be confirmed. Check both lines and try again." }

    buttons: [
        ActionButton { id: cancelBtn; kind: "plain"; text: "Leave the game"; escapeKey: true },
        ActionButton { id: confirmBtn; text: "Confirm"; enterKey: true }
    ]
}
