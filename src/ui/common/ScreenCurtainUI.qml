import QtQuick
import Look

Overlay {
    id: root

    property bool isOpening: false // what lies behind it can be touched already

    level: "curtain"

    Spotlight { id: circle; anchors.fill: parent }
    MouseArea { anchors.fill: parent; enabled: !root.isOpening }
}
