import QtQuick
import Look

Dialog {
    title: "Work with us"
    accent: Theme.gold
    speaker: "coach"

    Paragraph { id: desText }
    Paragraph { id: emailText; color: Theme.textSoft }
    Paragraph { color: Theme.textSoft; text: "The file docs/languages.md explains how to translate the game." }

    buttons: [ ActionButton { id: confirmBtn; icon: "mail"; text: "Write to us"; enterKey: true } ]
}
