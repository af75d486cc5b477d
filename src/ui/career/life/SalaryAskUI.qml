import QtQuick
import Look

// In front of the club's door, with one hand up to knock.
LargeDialog {
    title: "Ask for a rise"
    accent: Theme.gold
    speaker: "agent"

    Paragraph { text: confirmBtn.interactable ? "You have practised in front of the mirror. The mirror said yes." : "You have practised in front of the mirror. The mirror said not yet." }
    Fact { id: salaryText; icon: "payments"; label: "Your pay" }
    Fact { id: performanceText; icon: "insights"; label: "Your last matches" }
    Fact { id: successRatioText; icon: "casino"; label: "Your chances" }
    Paragraph { id: helpText; rank: "small"; color: Theme.text }
    Paragraph { visible: confirmBtn.interactable; rank: "small"; text: "The club likes you a little less for asking, whatever it says. You can ask once in four weeks, and a yes lasts for the year." }

    buttons: [
        ActionButton { id: laterBtn; kind: "plain"; text: "Another day" },
        ActionButton { id: confirmBtn; text: "Knock"; enterKey: true }
    ]
}
