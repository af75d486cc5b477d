import QtQuick
import Look

// The buttons at the end of a dialog: they share its width, and a single one does not take it all.
Row {
    id: root

    readonly property real widest: 360
    readonly property real room: parent.width - 2 * Theme.inner

    function share() {
        let count = visibleChildren.length
        for (let i = 0; i < count; ++i)
            visibleChildren[i].width = Math.min(widest, (room - (count - 1) * spacing) / count)
    }

    visible: children.length > 0
    anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: Theme.inner }
    spacing: Theme.gap
    onRoomChanged: share()
    onVisibleChildrenChanged: share()
}
