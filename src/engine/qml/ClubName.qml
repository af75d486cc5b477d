import QtQuick
import Look

// A club's name. It keeps its size, and takes a second line when it is long.
Paragraph {
    horizontalAlignment: Text.AlignLeft
    maximumLineCount: 2
    wrapMode: maximumLineCount > 1 ? Text.Wrap : Text.NoWrap
    fontSizeMode: Text.FixedSize
    lineHeight: 0.86
    elide: Text.ElideRight
}
