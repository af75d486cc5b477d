import QtQuick
import Look

// Shown when the game is started twice with the same data folder.
Rectangle {
    anchors.fill: parent
    color: Theme.night

    Backdrop { place: "stadium" }
    Dialog {
        title: "Kickvale is running already"
        speaker: "groundsman"
        closable: false

        Paragraph { text: "Two games would overwrite each other’s careers. Look for the other window: this one can be closed." }

        buttons: [ ActionButton { id: okBtn; text: "All right"; enterKey: true } ]
    }
}
