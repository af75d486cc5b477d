import QtQuick
import Look

Dialog {
    level: "dialogs"
    title: "New boots have arrived"
    speaker: "Sprites/Object/boot"
    closable: false

    Paragraph { text: "This version can no longer be played with the service. The new one takes your careers along." }

    buttons: [ ActionButton { id: updateBtn; text: "Fetch the new version"; enterKey: true } ]
}
