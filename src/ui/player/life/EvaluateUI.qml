import QtQuick
import Look

Dialog {
    level: "results"
    title: "A word from the makers"
    accent: Theme.gold
    speaker: "Sprites/Object/star"

    Paragraph { id: desText }

    buttons: [
        ActionButton { id: btn; kind: "plain"; text: "Not now" },
        ActionButton { id: evaluateBtn; text: "Rate the game"; enterKey: true }
    ]
}
