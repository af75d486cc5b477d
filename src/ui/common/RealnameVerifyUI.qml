import QtQuick
import Look

Dialog {
    level: "dialogs"
    title: "Who is playing?"
    closable: false
    speaker: "lawyer"

    Paragraph { text: "Here the law wants to know how old you are. It takes your name and the number of your identity card, and only once." }
    InputBox { id: nameText; width: parent.width; placeholder: "Name" }
    InputBox { id: idText; width: parent.width; placeholder: "Number of the identity card" }
    Paragraph { id: errorText; color: Theme.poor; text: "That could not be confirmed. Have a look at both lines and try again." }

    buttons: [
        ActionButton { id: cancelBtn; kind: "plain"; text: "Leave the game"; escapeKey: true },
        ActionButton { id: confirmBtn; text: "Confirm"; enterKey: true }
    ]
}
