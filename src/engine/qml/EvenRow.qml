import QtQuick
import Look

// Gives each of its visible items the same width.
Row {
    id: root

    function share() {
        let count = visibleChildren.length
        for (let i = 0; i < count; ++i) visibleChildren[i].width = (width - (count - 1) * spacing) / count
    }

    onWidthChanged: share()
    onVisibleChildrenChanged: share()
}
