import QtQuick
import Look

// Tabs side by side, all of one width and with letters of one size. One of them is on.
Choice {
    id: root

    default property alias tabs: row.data

    implicitHeight: Theme.touch
    width: parent ? parent.width : 600

    Plate {
        anchors { fill: parent; topMargin: 6; bottomMargin: 6 }
        radius: 20
        color: Theme.sunken
        opacity: 0.75
        edge: 1
        edgeColor: Theme.edge
    }
    EvenRow {
        id: row
        readonly property int letters: Math.min(...Theme.cells(this).map(tab => tab.fitting || Theme.body))
        anchors.fill: parent
    }
}
