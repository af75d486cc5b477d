import QtQuick
import Look

TableRow {
    Cell { id: rankText; title: "#"; width: 44; font.bold: true }
    Picture { id: clubIcon; width: 52; height: 52; anchors.verticalCenter: parent.verticalCenter }
    Cell { id: clubName; title: "Club"; fills: true }
    Cell { id: differenceText; title: "+/-"; sort: "difference"; width: 90; rank: "small" }
    Cell { id: scoreText; title: "Points"; sort: "points"; width: 90; rank: "strong" }
}
