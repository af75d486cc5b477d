import QtQuick
import Look

TableRow {
    Cell { id: seasonText; title: "Season"; fills: true; rank: "small" }
    Cell { id: lengthText; title: "Real time"; width: 164; rank: "small" }
    Cell { id: canClearText; title: "Can be skipped"; width: 164 }
}
