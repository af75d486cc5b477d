import QtQuick
import Look

LargeDialog {
    title: "Look for another club?"
    accent: Theme.good
    speaker: "agent"

    Paragraph { text: "Your agent will ring around. The better your last matches, the more clubs make an offer." }
    Paragraph { rank: "small"; color: Theme.fair; text: "Your own club hears of it: its trust in you falls by 50 points, also when nobody makes an offer." }

    buttons: [
        ActionButton { id: confirmBtn; text: "Ring around"; icon: "call"; enterKey: true }
    ]
}
