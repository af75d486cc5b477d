import QtQuick
import Look

Dialog {
    title: "In a hurry?"
    accent: Theme.good
    speaker: "coach"

    Paragraph { id: desText }

    buttons: [
        ActionButton { id: cancelBtn; kind: "plain"; text: "No hurry" },
        ActionButton { id: diamondBtn; picture: "Sprites/Mark/diamond"; label: "Speed up for diamonds"; enterKey: true }
    ]
}
