import QtQuick
import Look

// The upper end of a card, in the colour of what the card is about: deep enough for light letters, so that the button
// below stays the brightest thing.
Plate {
    property color accent: Theme.league

    width: parent.width; height: 84
    radius: Theme.round
    squareBelow: true
    flat: true
    color: Theme.deep(accent, 0.58)
    toColor: Theme.deep(accent, 0.82)

    Plate { anchors.bottom: parent.bottom; width: parent.width; height: 4; color: parent.accent } // a Rectangle loses bits of itself when what lies below is drawn anew
}
