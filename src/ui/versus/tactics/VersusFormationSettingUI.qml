import QtQuick
import Look

// The tactics board, above the bar of the mode.
Overlay {
    property alias club: ground.club

    level: "tabs"
    Accessible.name: qsTr("Tactics")

    Backdrop { id: ground; place: "stadium"; dim: 0.55; framed: true }
    MouseArea { anchors.fill: parent }

    LineUpBar { id: bar; x: 20; y: 12; width: parent.width - 2 * x }
    LineUpEditor {
        id: editor
        anchors { left: parent.left; right: parent.right; top: bar.bottom; bottom: parent.bottom; leftMargin: 20; rightMargin: 20; topMargin: 10; bottomMargin: 136 }
    }
}
