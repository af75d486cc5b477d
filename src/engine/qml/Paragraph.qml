import QtQuick
import Look

// Text on several lines, as wide as its parent. The lines are about equally long, so that no single
// word stands on the last one.
Caption {
    id: root

    property string whole // the finished text, while its parts are being typed one after another
    property real even

    width: parent ? parent.width : implicitWidth
    wrapMode: Text.Wrap
    lineHeight: 1.1
    horizontalAlignment: Text.AlignHCenter
    onLineLaidOut: line => {
        line.y -= (lineHeight - 1) * 1.36 * font.pixelSize // puts the extra height of a line below its letters
        const isTyped = text.includes('"#00000000"')
        if (textFormat !== Text.PlainText && !isTyped) return
        if (line.number === 0) even = Typesetter.evenWidth(whole || (isTyped ? Typesetter.words(text) : text), font, line.width)
        if (horizontalAlignment !== Text.AlignLeft) line.x += (line.width - even) / (horizontalAlignment === Text.AlignRight ? 1 : 2)
        line.width = Math.min(even, line.width) // what is longer is cut
    }
}
