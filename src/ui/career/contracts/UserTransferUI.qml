import QtQuick
import Look

LargeDialog {
    id: root

    property bool isJudged: false // a coach

    title: "Transfer"
    accent: Theme.good
    speaker: "agent"

    Paragraph { text: "Your agent will ask the other clubs. The better you did lately, the more of them make an offer." }
    Paragraph { rank: "small"; color: Theme.fair; text: "Your own club hears of it. Its trust in you falls by 50 points, even if nobody makes an offer." }
    TrustRule { isJudged: root.isJudged }

    buttons: [
        ActionButton { id: confirmBtn; text: "Ask the clubs"; icon: "call"; enterKey: true }
    ]
}
