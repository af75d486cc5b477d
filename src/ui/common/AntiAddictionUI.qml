import QtQuick
import Look

Dialog {
    level: "dialogs"
    title: qsTr("Full time", "enough played for today")
    closable: false
    speaker: "Sprites/Object/whistle"

    Paragraph { text: "Young players may not play at this hour. Your career is saved and waits for you." }

    buttons: ActionButton { id: confirmBtn; text: "Leave the game"; enterKey: true; escapeKey: true }
}
