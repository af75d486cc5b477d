import QtQuick
import Look

LargeDialog {
    title: "Transfer"
    accent: Theme.good
    speaker: "agent"

    Paragraph { text: "Your agent will ask the other clubs." }
    Paragraph { rank: "small"; color: Theme.fair; text: "Your own club hears of it, and is unhappy with you for months." }

    buttons: [
        ActionButton { id: confirmBtn; text: "Ask the clubs"; icon: "call"; enterKey: true }
    ]
}
