import QtQuick
import Look

// The colours of a side at the end of a card that is about it: `Colours { side: clubIcon.picture }`, first in the card.
// Anchor the things beside it to it, so that no text lies on it. With `atStart` it lies at the left end.
Picture {
    property string side // the path of its badge or flag
    property bool atStart: false

    visible: side
    x: atStart ? 2 : parent.width - width - 2
    y: 2
    width: Math.round(Math.min(height * 1.15, parent.width * 0.36)); height: parent.height - 4
    fillMode: Image.Stretch
    picture: side && width > 0 ? "Sprites/Colours/" + (atStart ? "start/" : "end/") + Math.round(Theme.round * 1000 / width) + "/" + side : ""
}
