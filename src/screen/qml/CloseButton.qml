import QtQuick
import Look

// Closes the screen. Stands at the right end of a head.
IconButton {
    anchors { right: parent.right; verticalCenter: parent.verticalCenter }
    plate: "#8C0B1526"
    icon: "close"
    label: "Close"
    escapeKey: true
    closes: true
}
