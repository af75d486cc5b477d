import QtQuick
import Look

// A name on a narrow plate: a long one is squeezed, then cut.
Text {
    id: root

    property real room
    property real closest: 0.64
    readonly property real squeeze: Math.max(closest, Math.min(1, room / implicitWidth))

    width: room / squeeze; height: 28
    transform: Scale { xScale: root.squeeze }
    font { family: Theme.titles; pixelSize: Theme.tiny; bold: true }
    elide: Text.ElideRight
    horizontalAlignment: Text.AlignHCenter
    verticalAlignment: Text.AlignVCenter
}
