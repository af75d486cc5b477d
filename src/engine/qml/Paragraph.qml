import QtQuick
import Look

// Text that runs over several lines, as wide as what it stands in. They are about equally long, so that no last word stands
// alone.
Caption {
    id: root

    property string whole // what is still being written: its lines stay where they will be
    property real even

    width: parent ? parent.width : implicitWidth
    wrapMode: Text.Wrap
    lineHeight: 1.1
    horizontalAlignment: Text.AlignHCenter
    onLineLaidOut: line => {
        line.y -= (lineHeight - 1) * 1.36 * font.pixelSize // what a line has more than its letters lies below them
        if (textFormat !== Text.PlainText) return
        if (line.number === 0) even = Typesetter.evenWidth(whole || text, font, line.width)
        if (horizontalAlignment !== Text.AlignLeft) line.x += (line.width - even) / (horizontalAlignment === Text.AlignRight ? 1 : 2)
        line.width = Math.min(even, line.width) // what is longer is cut
    }
}
