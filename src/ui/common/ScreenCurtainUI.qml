import QtQuick
import Look

Overlay {
    level: "curtain"

    Spotlight { id: circle; anchors.fill: parent }
    MouseArea { anchors.fill: parent }
}
