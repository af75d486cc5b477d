import QtQuick
import Look

// The barest screen: as large as the canvas, with nothing on it. All other kinds of screens are made of it.
ScreenRoot {
    anchors.fill: parent
    Accessible.ignored: !enabled // another screen lies over it
    Accessible.role: Accessible.Pane
}
