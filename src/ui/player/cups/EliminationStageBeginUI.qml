import QtQuick
import Look

LargeDialog {
    id: root

    property bool isWorldCup: false

    accent: isWorldCup ? Theme.worldCup : Theme.continental

    Paragraph { id: matchTimeText; rank: "strong"; font.bold: false }
    Column { id: itemList; width: parent.width; spacing: 4 }

    buttons: ActionButton { id: confirmBtn; text: "Bring them on"; enterKey: true }
}
