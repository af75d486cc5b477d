import Look

// A button without a look that is as large as the page, and takes the touches beside the canvas of a wide window too.
Touchable {
    anchors { fill: parent; leftMargin: -Theme.side; rightMargin: -Theme.side }
}
