import QtQuick
import Look

// Text on several lines, as wide as its parent. The lines are about equally long, so that no single
// word stands on the last one, and no short word is broken.
Caption {
    id: root

    property bool isEven: textFormat === Text.PlainText || !text.includes("<b>") // bold words are wider than they are measured
    property real even
    property var widths

    width: parent ? parent.width : implicitWidth
    wrapMode: Text.Wrap
    lineHeight: 1.1
    horizontalAlignment: Text.AlignHCenter
    onLineLaidOut: line => {
        line.y -= (lineHeight - 1) * 1.36 * font.pixelSize // puts the extra height of a line below its letters
        if (line.number === 0) {
            const words = textFormat === Text.PlainText ? text : Typesetter.words(text)
            even = isEven ? Typesetter.evenWidth(words, font, line.width) : line.width
            widths = Typesetter.lineWidths(words, font, even)
        }
        const width = Math.min(widths[line.number] ?? even, line.width) // what is longer is cut
        if (horizontalAlignment !== Text.AlignLeft) line.x += (line.width - width) / (horizontalAlignment === Text.AlignRight ? 1 : 2)
        line.width = width
    }
}
