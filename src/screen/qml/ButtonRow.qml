import QtQuick
import Look

// The buttons at the end of a dialog. They share its width, but none gets wider than `widest`.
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
