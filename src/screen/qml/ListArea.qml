import QtQuick
import Look

// The place for the rows of a list; the screen's class fills it. With `sideways` it runs to the right, and each row is
// as high as the list. Rows grow by the factor `stretch`, up to `most`, when a few of them leave the list half empty,
// or when its end would cut a row in half: see Theme.rowHeight.
Flickable {
    id: root

    property real spacing: 8
    property bool sideways: false
    property real most: 1.6

    // The list's class sets these.
    property int count: -1
    property real stretch: 1
    property bool isLong: false // it has to be scrolled
    property real cutAbove: 0 // the visible part of a row that is cut in two
    property real cutBelow: 0

    clip: true
    contentWidth: sideways ? -1 : width // the list's class sets the other one
    contentHeight: sideways ? height : -1
    boundsBehavior: contentHeight > height || contentWidth > width ? Flickable.DragAndOvershootBounds : Flickable.StopAtBounds

    ScrollMark { area: root }
    WheelHandler { // most mouse wheels turn only up and down
        enabled: root.sideways
        orientation: Qt.Vertical
        target: null
        onWheel: event => root.flick(event.angleDelta.y * 12, 0)
    }
}
