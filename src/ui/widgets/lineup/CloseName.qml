import QtQuick
import Look

// A name on a narrow plate.
Text {
    height: 28
    color: Theme.text
    font { family: Theme.titles; pixelSize: Theme.tiny; bold: true }
    Squeeze.room: width
    elide: Text.ElideRight
    horizontalAlignment: Text.AlignHCenter
    verticalAlignment: Text.AlignVCenter
}
