import QtQuick
import Look

Dialog {
    title: "Work with us"
    accent: Theme.gold
    speaker: "coach"

    Paragraph { id: desText }
    Paragraph { id: emailText; color: Theme.textSoft }

    buttons: [ ActionButton { id: confirmBtn; icon: "mail"; text: "Write to us"; enterKey: true } ]
}
