import QtQuick
import Look

// Compares both sides of a match in five figures, as a row of its sheet.
Item {
    width: parent ? parent.width : 648; height: figures.height + 10

    HalftimeStatisticsContainer { id: figures; x: 12; y: 2; width: parent.width - 24 }
}
