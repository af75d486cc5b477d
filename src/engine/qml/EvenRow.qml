import QtQuick
import Look

// Gives each of its visible items the same width.
Row {
    id: root

    function share() {
        let cells = Theme.cells(root)
        for (let cell of cells) cell.width = (width - (cells.length - 1) * spacing) / cells.length
    }

    onWidthChanged: share()
    onVisibleChildrenChanged: share()
}
