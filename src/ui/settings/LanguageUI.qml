import QtQuick
import Look

Dialog {
    title: "Language"
    speaker: "coach"

    Choice {
        id: group
        width: parent.width; height: languages.height
        Grid {
            id: languages
            width: parent.width
            columns: children.length > 5 ? 2 : 1
            spacing: 10
        }
    }
    Paragraph { id: onlyText; rank: "small"; text: "In this dressing room everybody speaks English." }

    buttons: ActionButton { id: confirmBtn; text: "Change"; enterKey: true }
}
