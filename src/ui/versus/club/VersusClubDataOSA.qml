import QtQuick
import Look

// A footballer of the squad with what he has done in a season. A touch opens his card.
Touchable {
    id: root

    property bool heading: false
    property bool odd: false

    width: parent ? parent.width : 640
    height: heading ? 40 : 88
    interactable: !heading

    TableRow {
        anchors.fill: parent
        heading: root.heading
        odd: root.odd
        spacing: 5

        Face { id: face }
        NameCell { id: nameText; title: "Footballer" }
        Cell { id: playingCountText; title: "Matches"; width: 62 }
        Cell { id: goalText; title: "Goals"; width: 52; font.bold: !isHead }
        Cell { id: assistText; title: "Assists"; width: 56 }
        Cell { id: stealText; title: "Tackles"; width: 62 }
        Cell { id: zeroKeeperText; title: "Sheets"; width: 54 }
    }
}
