import QtQuick
import Look

// The tactics board, above the bar of the mode.
Overlay {
    property alias club: ground.club

    level: "tabs"
    Accessible.name: "Tactics"

    Backdrop { id: ground; place: "stadium"; dim: 0.55; framed: true }
    MouseArea { anchors.fill: parent }

    LineUpBar { id: bar; x: 20; y: 12; width: parent.width - 2 * x }
    ServiceNote {
        id: serviceNote
        anchors { top: bar.bottom; topMargin: silent ? 10 : 0 }
        x: 20; width: parent.width - 2 * x
        text: "A short break. Your match is played as you set it." // one line: the pitch needs the room
    }
    LineUpEditor {
        id: editor
        anchors { left: parent.left; right: parent.right; top: serviceNote.bottom; bottom: parent.bottom; leftMargin: 20; rightMargin: 20; topMargin: 10; bottomMargin: 136 }
    }
}
