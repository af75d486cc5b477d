import QtQuick
import Look

// A surface that things lie on. One card on a page is `lit`: the one that the player came for. An `accent` lights it
// too, and colours its upper edge.
Plate {
    property color accent: "transparent"
    property bool lit: accent.a > 0

    radius: Theme.round
    color: lit ? Theme.raised : Theme.panel
    toColor: lit ? Theme.panelLight : Theme.panel
    edge: 2
    edgeColor: lit ? Theme.edge : Theme.rim

    Plate {
        visible: parent.accent.a > 0
        x: parent.radius; width: parent.width - 2 * x
        y: -1; height: 5; radius: 2.5
        color: parent.accent
    }
}
