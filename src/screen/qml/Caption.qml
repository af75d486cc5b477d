import QtQuick
import Look

// The base of every text. `rank` says how important it is. A text that is too long gets
// smaller letters, then it is cut.
Text {
    property string rank: "body"

    // What a screen reader says: without the joiners that keep Chinese names and dates in one line.
    property string spoken: (textFormat === Text.PlainText ? text : Typesetter.words(text)).replace(/\u2060/g, "")

    readonly property bool isTitle: rank === "title" || rank === "huge"

    color: rank === "tiny" || rank === "small" ? Theme.textSoft : Theme.text
    textFormat: Text.PlainText
    font.family: isTitle ? Theme.titles : Theme.letters
    font.pixelSize: Theme[rank]
    font.bold: isTitle || rank === "strong"
    fontSizeMode: wrapMode === Text.NoWrap ? Text.HorizontalFit : Text.FixedSize
    minimumPixelSize: Theme.least
    elide: wrapMode === Text.NoWrap ? Text.ElideRight : Text.ElideNone
    verticalAlignment: Text.AlignVCenter

    Accessible.ignored: !enabled // another screen lies over it
    Accessible.role: Accessible.StaticText
    Accessible.name: spoken
}
