import QtQuick
import Look

TableRow {
    Cell { id: seasonText; title: "After season"; fills: true; rank: "small" }
    Cell { id: lengthText; title: "You wait"; width: 164; rank: "small" }
    Cell { id: canClearText; title: "Can be skipped"; width: 164 }
}
