import QtQuick
import Look

// Where the rows of a list go; the class behind the screen fills it. `sideways` lets it run to the right, each row as
// high as the list. When few rows leave it half empty, they grow with `stretch`, up to `most`; when they are many, so far
// that its end cuts none in half: see Theme.rowHeight.
Flickable {
    id: root

    property real spacing: 8
    property bool sideways: false
    property real most: 1.6

    // The list sets them.
    property int count: -1
    property real stretch: 1
    property bool isLong: false // it has to be scrolled
    property real cutAbove: 0 // what is seen of a row that is cut in two
    property real cutBelow: 0

    clip: true
    contentWidth: sideways ? -1 : width // the rows tell the other one
    contentHeight: sideways ? height : -1
    boundsBehavior: contentHeight > height || contentWidth > width ? Flickable.DragAndOvershootBounds : Flickable.StopAtBounds

    ScrollMark { area: root }
    WheelHandler { // most wheels turn one way only
        enabled: root.sideways
        orientation: Qt.Vertical
        target: null
        onWheel: event => root.flick(event.angleDelta.y * 12, 0)
    }
}
