import QtQuick
import Look

// The upper end of a card, in the colour of what the card is about.
Plate {
    property color accent: Theme.league

    width: parent.width; height: 84
    radius: Theme.round
    squareBelow: true
    flat: true
    color: accent
    toColor: Qt.darker(accent, 1.7)
}
