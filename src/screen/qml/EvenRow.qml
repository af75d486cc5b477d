import QtQuick
import Look

// Gives each of its visible items the same width; one with long words may ask for more with its `part`.
Row {
    id: root

    function share() {
        let cells = Theme.cells(root)
        let parts = cells.reduce((sum, cell) => sum + (cell.part || 1), 0)
        for (let cell of cells) cell.width = (width - (cells.length - 1) * spacing) * (cell.part || 1) / parts
    }

    onWidthChanged: share()
    onVisibleChildrenChanged: share()
}
