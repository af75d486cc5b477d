import QtQuick
import Look

// Where the rows of a list go; the class behind the screen fills it.
Flickable {
    id: root

    property real spacing: 8

    clip: true
    contentWidth: width
    boundsBehavior: contentHeight > height ? Flickable.DragAndOvershootBounds : Flickable.StopAtBounds

    ScrollMark { area: root }
}
