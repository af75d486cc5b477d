import QtQuick
import Look

Dialog {
    title: "We are looking for people"
    accent: Theme.gold
    speaker: "coach"

    Paragraph { id: desText }
    Paragraph { id: emailText; color: Theme.textSoft }

    buttons: [ ActionButton { id: confirmBtn; icon: "mail"; text: "Write to us"; enterKey: true } ]
}
