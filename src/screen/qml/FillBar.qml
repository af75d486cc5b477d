import QtQuick
import Look

// A bar that is filled from the left. `behind` adds a fainter part, which shows what could be won.
Item {
    id: root

    property real fill: 0 // 0 to 1
    property real behind: 0
    property color color: Theme.good

    implicitWidth: 200; implicitHeight: 18

    Plate {
        anchors.fill: parent
        radius: height / 2
        color: Theme.sunken
        edge: 1
        edgeColor: Theme.edge
    }
    Plate {
        visible: root.behind > root.fill
        x: 3; y: 3; height: root.height - 6
        width: Math.max(height, (root.width - 6) * Math.min(root.behind, 1))
        radius: height / 2
        color: Qt.rgba(root.color.r, root.color.g, root.color.b, 0.35)
    }
    Plate {
        visible: root.fill > 0
        x: 3; y: 3; height: root.height - 6
        width: Math.max(height, (root.width - 6) * Math.min(root.fill, 1))
        radius: height / 2
        color: Qt.lighter(root.color, 1.3)
        toColor: root.color
    }
}
