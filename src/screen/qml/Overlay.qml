import QtQuick
import Look

// An empty screen, as large as the canvas. All other kinds of screens are built on it.
ScreenRoot {
    anchors.fill: parent
    Accessible.ignored: !enabled // another screen lies over it
    Accessible.description: enterWords ? qsTr("Enter: %1").arg(enterWords) : ""
    // Notices are said when they open; all others get the focus, and are read for that reason.
    Accessible.role: level === "notices" || level === "toasts" ? Accessible.Notification : Accessible.Pane
}
