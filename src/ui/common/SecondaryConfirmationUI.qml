import QtQuick
import Look

Dialog {
    level: "dialogs"
    heardWhileLeaving: true

    Paragraph { id: desText }

    buttons: [
        ActionButton { id: cancelBtn; kind: "plain"; text: "Not now"; escapeKey: true },
        ActionButton { id: confirmBtn; text: "Yes"; enterKey: true },
        ActionButton { id: confirmBtn2; text: "All right"; enterKey: true }
    ]
}
