import QtQuick
import Look

Dialog {
    id: root

    property bool hasAddress: true // there is a web page with the new version

    level: "dialogs"
    title: "New boots have arrived"
    speaker: "Sprites/Object/boot"
    closable: false

    Paragraph { text: "This version can no longer be played with the service. The new one takes your careers along." }

    buttons: [ ActionButton { id: updateBtn; text: root.hasAddress ? qsTr("Update the game") : qsTr("Leave the game"); enterKey: true } ]
}
