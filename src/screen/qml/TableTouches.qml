import QtQuick
import Look

// What only the head of a table has: a touch on a column sorts by it, and pictures are hidden.
Item {
    id: root

    property Item line // the TableRow
    property var cells: []

    function sortBy(column) {
        line.descending = column === line.sortedBy ? !line.descending : !line.rises
        line.sortedBy = column
        line.sorted()
    }

    Component.onCompleted: {
        for (let cell of cells) if (cell.title === undefined) cell.opacity = 0
    }

    Repeater {
        model: root.cells.filter(cell => cell.sort)
        Touchable {
            required property var modelData
            x: modelData.x + (modelData.width - width) / 2; width: Math.max(modelData.width, Theme.touch)
            y: root.height - height + 12; height: Theme.touch // the head itself is too low to be touched
            label: modelData.title
            sound: "switch_select"
            onClicked: root.sortBy(modelData.sort)
            shape: title

            Item { id: title; x: (parent.width - width) / 2; y: -parent.y; width: parent.modelData.width + 6; height: root.height }
        }
    }
}
