import QtQuick
import Look

LargeDialog {
    level: "results"

    title: "Somebody has your chair"
    accent: Theme.poor
    speaker: "board"

    Paragraph { id: reasonText; rank: "strong" }
    Paragraph { id: damagesText }

    buttons: ActionButton { id: btn; text: "Take the box"; enterKey: true }
}
