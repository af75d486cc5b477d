import QtQuick
import Look

// An event that the player has to answer.
LargeDialog {
    level: "results"
    accent: Theme.versus
    closable: false
    Accessible.description: Array.from(optionBtns.children, answer => answer.label).filter(Boolean).join(". ")

    Paragraph { id: des; lineHeight: 1.2 }
    Column { id: optionBtns; width: parent.width; spacing: 12 }
}
