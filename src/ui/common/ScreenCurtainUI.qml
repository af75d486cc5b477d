import QtQuick
import Look

Overlay {
    id: root

    level: "curtain"

    Spotlight { id: circle; anchors.fill: parent }
    MouseArea { anchors.fill: parent; enabled: !root.letsThrough }
}
