import QtQuick
import Look

LargeDialog {
    id: root

    property bool tires: false

    accent: Theme.good

    Paragraph { visible: root.tires; color: Theme.fair; text: "With a trainer you train harder, and that costs more stamina." }
    Column { id: trainerBtns; width: parent.width; spacing: 14 }
    Paragraph { rank: "small"; text: "A trainer stays until you hire another one or cannot pay." }
}
