import QtQuick
import Look

// An empty screen, as large as the canvas. All other kinds of screens are built on it.
ScreenRoot {
    anchors.fill: parent
    Accessible.ignored: !enabled // another screen lies over it
    Accessible.role: Accessible.Pane
}
