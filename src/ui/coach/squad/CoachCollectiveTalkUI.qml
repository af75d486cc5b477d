import QtQuick
import Look

LargeDialog {
    title: "They look at their boots"
    accent: Theme.league
    scene: DressingRoom { id: room }

    Paragraph { rank: "strong"; text: "A few words from you would help." }

    buttons: ActionButton { id: confirmBtn; icon: "campaign"; text: "Talk to them"; enterKey: true; sound: "" }
}
