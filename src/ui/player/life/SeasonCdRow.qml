import QtQuick
import Look

TableRow {
    Cell { id: seasonText; title: "After the season"; fills: true; rank: "strong" }
    Cell { id: lengthText; title: "Rest"; width: 150 }
    Cell { id: canClearText; title: "Can be cut short"; width: 200 }
}
