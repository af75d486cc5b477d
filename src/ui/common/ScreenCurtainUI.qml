import QtQuick
import Look

Overlay {
    id: root

    level: "curtain"
    Accessible.ignored: true

    Spotlight { id: circle; anchors { fill: parent; leftMargin: -Theme.side; rightMargin: -Theme.side } }
    MouseArea { anchors.fill: parent; enabled: !root.letsThrough }
}
