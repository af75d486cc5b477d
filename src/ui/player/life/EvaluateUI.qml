import QtQuick
import Look

Dialog {
    level: "results"
    title: "A word from the makers"
    accent: Theme.gold

    Icon { anchors.horizontalCenter: parent.horizontalCenter; name: "rate_review"; size: 88; color: Theme.gold }
    Paragraph { id: desText }

    buttons: [
        ActionButton { id: btn; kind: "plain"; text: "Not now" },
        ActionButton { id: evaluateBtn; text: "Rate the game"; enterKey: true }
    ]
}
