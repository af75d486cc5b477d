import QtQuick
import Look

// Darkens what lies below and keeps touches from it.
Rectangle {
    anchors { fill: parent; leftMargin: -Theme.side; rightMargin: -Theme.side }
    color: "#050A14"
    opacity: 0.52

    MouseArea { anchors.fill: parent; hoverEnabled: true; onWheel: {} }
}
