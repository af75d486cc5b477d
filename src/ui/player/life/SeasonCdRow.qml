import QtQuick
import Look

TableRow {
    Cell { id: seasonText; title: "Season"; fills: true; rank: "strong" }
    Cell { id: lengthText; title: "Rest"; width: 130 }
    Cell { id: canClearText; title: "Can be cut short"; width: 184 }
}
