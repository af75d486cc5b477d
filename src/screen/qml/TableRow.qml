import QtQuick
import Look

// A row of a table: cells, pictures and bars side by side on a stripe; cells with `fills` share what the others leave. The
// same layout with `heading: true` stands above the list and names its columns, so that both always fit together.
Item {
    id: root

    property bool heading: false
    property bool odd: false // the list sets it
    property bool own: false // the player's own club, name or country
    property color mark: "transparent" // at its start: promoted, relegated, qualified
    property string sortedBy // a head's column, by what its cell says in `sort`
    property bool descending: true
    property bool rises: false // the first touch of a column sorts upwards
    property alias spacing: row.spacing
    default property alias cells: row.data

    signal sorted

    width: parent ? parent.width : 640
    height: heading ? 44 : Theme.rowHeight(root, 72)

    Stripe { visible: !root.heading; anchors.fill: parent; odd: root.odd; own: root.own }
    Plate {
        visible: root.mark.a > 0
        x: 4; y: 12; width: 6; height: parent.height - 24; radius: 3
        color: root.mark
    }
    Row {
        id: row

        readonly property TableRow line: root
        property bool isReady: false

        function share() {
            let cells = Theme.cells(row), filling = [], rest = width - (cells.length - 1) * spacing
            for (let cell of cells) {
                if (cell.fills) filling.push(cell)
                else rest -= cell.width
            }
            for (let cell of filling) cell.width = Math.max(rest / filling.length, 0)
        }

        anchors { fill: parent; leftMargin: 14; rightMargin: 18 }
        spacing: 12
        onWidthChanged: if (isReady) share()
        onVisibleChildrenChanged: if (isReady) share()
        onImplicitWidthChanged: if (isReady) share() // a cell without a width is as wide as its text, once that is there
        Component.onCompleted: {
            isReady = true
            share()
        }
    }
    Loader {
        active: root.heading
        anchors.fill: row
        sourceComponent: TableTouches { line: root; cells: Theme.cells(row) }
    }
}
