import QtQuick
import Look

// A window on something higher than itself; what stands in it is put one below the other.
Flickable {
    id: root

    default property alias body: column.data
    property alias spacing: column.spacing

    clip: true
    contentWidth: width
    contentHeight: column.height
    Window.onWindowChanged: contentY = 0 // its screen has gone: the next reader begins at the top
    boundsBehavior: contentHeight > height ? Flickable.DragAndOvershootBounds : Flickable.StopAtBounds

    Column {
        id: column
        width: root.width
        spacing: Theme.gap
    }
    ScrollMark { area: root }
}
