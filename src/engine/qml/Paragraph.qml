import QtQuick
import Look

// Text that runs over several lines, as wide as what it stands in. Centred lines are about equally long, so that no last
// word stands alone.
Caption {
    id: root

    property bool isBalancing: false

    // The narrowest lines that need no further one.
    function balance() {
        if (isBalancing || horizontalAlignment !== Text.AlignHCenter) return
        isBalancing = true
        leftPadding = rightPadding = 0
        let lines = lineCount, whole = implicitWidth
        for (let spare of lines < 2 || lines > 6 || text.includes("\n") ? [] : [1, 1.8, 3, 5]) {
            leftPadding = rightPadding = Math.max(width - whole / lines - spare * font.pixelSize, 0) / 2
            if (lineCount <= lines && !truncated) break
            leftPadding = rightPadding = 0
        }
        isBalancing = false
    }

    onImplicitWidthChanged: balance()
    onLineCountChanged: balance()
    onWidthChanged: balance()

    width: parent ? parent.width : implicitWidth
    wrapMode: Text.Wrap
    lineHeight: 1.1
    horizontalAlignment: Text.AlignHCenter
}
