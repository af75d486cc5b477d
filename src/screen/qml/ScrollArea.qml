import QtQuick
import Look

// Scrolls items that need more height than it has. They are placed one below the other.
Flickable {
    id: root

    default property alias body: column.data
    property alias spacing: column.spacing

    clip: true
    contentWidth: width
    contentHeight: column.height
    Window.onWindowChanged: contentY = 0 // its screen was closed: the next time it begins at the top
    boundsBehavior: contentHeight > height ? Flickable.DragAndOvershootBounds : Flickable.StopAtBounds

    Column {
        id: column
        width: root.width
        spacing: Theme.gap
    }
    ScrollMark { area: root }
}
