import QtQuick
import Look

// A soft shadow around its parent.
BorderImage {
    property real depth: 24

    anchors.fill: parent
    anchors.margins: -depth
    anchors.topMargin: -depth / 2
    anchors.bottomMargin: -depth * 1.5
    source: "image://surfaces/shadow"
    border { left: 40; top: 40; right: 40; bottom: 40 }
}
