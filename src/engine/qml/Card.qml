import QtQuick
import Look

// A lit surface that things lie on. `accent` colours its upper edge.
Plate {
    property color accent: "transparent"

    radius: Theme.round
    color: Theme.panelLight
    toColor: Theme.panel
    edge: 2
    edgeColor: Theme.edge

    Plate {
        visible: parent.accent.a > 0
        x: parent.radius; width: parent.width - 2 * x
        y: -1; height: 5; radius: 2.5
        color: parent.accent
    }
}
