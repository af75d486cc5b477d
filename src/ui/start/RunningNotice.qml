import QtQuick
import Look

// Shown when the game is started twice with the same data folder.
Dialog {
    title: "Kickvale is running already"
    speaker: "groundsman"
    closable: false
    data: [ Backdrop { z: -1; place: "stadium" } ]

    Paragraph { text: "Two games would overwrite each other’s careers. Look for the other window: this one can be closed." }
    Paragraph { id: serviceText; text: "The versus mode still uses the same service. To change it, close both windows and type the command again." }

    buttons: [ ActionButton { id: okBtn; text: "All right"; enterKey: true; escapeKey: true } ]
}
