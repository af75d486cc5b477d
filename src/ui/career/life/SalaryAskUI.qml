import QtQuick
import Look

// The request for more pay, and how likely it succeeds.
LargeDialog {
    title: "Pay rise"
    accent: Theme.gold
    speaker: "agent"

    Paragraph { text: "You have practised in front of the mirror. The mirror said yes." }
    Fact { id: salaryText; icon: "payments"; label: "Your pay" }
    Fact { id: performanceText; icon: "insights"; label: "Your last matches"; color: Theme.good }
    Fact { id: successRatioText; icon: "casino"; label: "Your chances" }

    buttons: [
        ActionButton { id: laterBtn; kind: "plain"; text: "Another day" },
        ActionButton { id: confirmBtn; text: "Ask for more"; enterKey: true }
    ]
}
