import QtQuick
import Look

LargeDialog {
    title: "Look for another club?"
    accent: Theme.good
    speaker: "agent"

    Paragraph { text: "Your agent will ring around. The better your last matches, the more clubs pick up." }
    Paragraph { rank: "small"; color: Theme.fair; text: "Your own club will hear of it, and like you less." }

    buttons: [
        ActionButton { id: confirmBtn; text: "Ring around"; icon: "call"; enterKey: true }
    ]
}
