import QtQuick
import Look

// Darkens what lies below and keeps touches from it. It is `deep` where another dialog may lie below, with somebody
// of its own.
Rectangle {
    property bool deep: false

    anchors { fill: parent; leftMargin: -Theme.side; rightMargin: -Theme.side }
    color: "#050A14"
    opacity: deep ? 0.76 : 0.52

    MouseArea { anchors.fill: parent; hoverEnabled: true; onWheel: {} }
}
