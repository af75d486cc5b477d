import QtQuick
import Look

// The upper end of a card, in a dark shade of the colour that stands for its subject: light letters can be read on it,
// and the button below stays the brightest thing.
Plate {
    property color accent: Theme.league

    width: parent.width; height: 84
    radius: Theme.round
    squareBelow: true
    flat: true
    color: Theme.deep(accent, 0.58)
    toColor: Theme.deep(accent, 0.82)

    // A Rectangle would lose parts of itself when only the things below it are painted again.
    Plate { anchors.bottom: parent.bottom; width: parent.width; height: 4; color: parent.accent }
}
