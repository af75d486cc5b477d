import QtQuick
import Look

Dialog {
    title: "Review"
    accent: Theme.versus

    Paragraph { text: "Makes a retired footballer and opens the coach’s career." }
    InputBox { id: inputText; width: parent.width; placeholder: "Access code" }

    buttons: ActionButton { id: okBtn; text: "Go on"; enterKey: true }
}
