import QtQuick
import Look

LargeDialog {
    id: root

    property bool isWorldCup: false
    property bool isIn: true // not everybody survives his group

    accent: isWorldCup ? Theme.worldCup : Theme.continental

    Paragraph { id: matchTimeText; rank: "strong"; font.bold: false }
    Column { id: itemList; width: parent.width; spacing: 4 }

    buttons: ActionButton { id: confirmBtn; text: root.isIn ? "Bring them on" : "All right"; enterKey: true }
}
