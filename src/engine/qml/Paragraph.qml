import QtQuick
import Look

// Text that runs over several lines, as wide as what it stands in. They are about equally long, so that no last word stands
// alone.
Caption {
    id: root

    property string whole // what several texts will make, while they are written one after another
    property real even

    function words(marked) { return marked.replace(/<br>/g, "\n").replace(/<[^>]*>/g, "").replace(/&\w+;/g, "&") }

    width: parent ? parent.width : implicitWidth
    wrapMode: Text.Wrap
    lineHeight: 1.1
    horizontalAlignment: Text.AlignHCenter
    onLineLaidOut: line => {
        line.y -= (lineHeight - 1) * 1.36 * font.pixelSize // what a line has more than its letters lies below them
        const isTyped = text.includes('"#00000000"')
        if (textFormat !== Text.PlainText && !isTyped) return
        if (line.number === 0) even = Typesetter.evenWidth(whole || (isTyped ? words(text) : text), font, line.width)
        if (horizontalAlignment !== Text.AlignLeft) line.x += (line.width - even) / (horizontalAlignment === Text.AlignRight ? 1 : 2)
        line.width = Math.min(even, line.width) // what is longer is cut
    }
}
