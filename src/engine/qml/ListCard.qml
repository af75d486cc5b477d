import QtQuick
import Look

// A card around a list, which ends with its last row when there is more room than the rows take.
Item {
    id: root

    property ListArea list
    readonly property real spare: list && list.count > 0 ? Math.max(0, list.height - list.contentHeight) : 0
    default property alias body: place.data

    Card { width: parent.width; height: parent.height - root.spare }
    Item { id: place; anchors { fill: parent; margins: 8 } }
}
