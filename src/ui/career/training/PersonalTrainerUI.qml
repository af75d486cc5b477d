import QtQuick
import Look

LargeDialog {
    accent: Theme.good

    Column { id: trainerBtns; width: parent.width; spacing: 14 }
    Paragraph { rank: "small"; text: "A trainer stays until you hire another one or cannot pay." }
}
