import QtQuick
import Look

// A card around a list. When the list has room to spare, the card ends with the last row.
Item {
    id: root

    property ListArea list
    readonly property real spare: list && list.count > 0 ? Math.max(0, list.height - list.contentHeight) : 0
    default property alias body: place.data

    Card { width: parent.width; height: parent.height - root.spare }
    Item { id: place; anchors { fill: parent; margins: 8 } }
}
