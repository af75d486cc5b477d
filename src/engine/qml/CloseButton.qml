import QtQuick
import Look

// The way out, at the right end of a head.
IconButton {
    anchors { right: parent.right; verticalCenter: parent.verticalCenter }
    plate: "#33000000"
    icon: "close"
    label: "Close"
    escapeKey: true
}
