import QtQuick
import Look

// The buttons at the end of a dialog: they share its width, and a single one does not take it all.
Row {
    id: root

    readonly property real widest: 360
    readonly property real room: parent.width - 2 * Theme.inner

    function share() {
        let buttons = Theme.cells(root)
        for (let button of buttons) button.width = Math.min(widest, (room - (buttons.length - 1) * spacing) / buttons.length)
    }

    visible: children.length > 0
    anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: Theme.inner }
    spacing: Theme.gap
    onRoomChanged: share()
    onVisibleChildrenChanged: share()
}
