import QtQuick
import Look

// Darkens what lies below and keeps touches from it. `deep` is for a dialog that may lie over
// another one with a speaker.
Rectangle {
    property bool deep: false
    signal clicked()

    anchors { fill: parent; leftMargin: -Theme.side; rightMargin: -Theme.side }
    color: "#050A14"
    opacity: deep ? 0.76 : 0.52

    MouseArea { anchors.fill: parent; hoverEnabled: true; onWheel: {} onClicked: parent.clicked() }
}
