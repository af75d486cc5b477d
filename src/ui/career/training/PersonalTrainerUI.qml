import QtQuick
import Look

LargeDialog {
    accent: Theme.good

    Column { id: trainerBtns; width: parent.width; spacing: 14 }
    Paragraph { rank: "small"; text: "Whoever is hired stays until you hire another, or cannot pay." }
}
