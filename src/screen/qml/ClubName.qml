import QtQuick
import Look

// A club's name. It keeps its size: a long one takes a second line, then its letters get narrower.
Paragraph {
    horizontalAlignment: Text.AlignLeft
    maximumLineCount: 2
    wrapMode: maximumLineCount > 1 ? Text.Wrap : Text.NoWrap
    fontSizeMode: Text.FixedSize
    lineHeight: 0.86
    Squeeze.room: width
    elide: Text.ElideRight
}
