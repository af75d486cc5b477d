import QtQuick
import Look

// The background of a row in a list: every other one is fainter, the player's own is marked.
Plate {
    property bool odd: false
    property bool own: false

    radius: 12
    color: own ? Qt.rgba(0.19, 0.75, 0.44, 0.22) : Qt.rgba(0.29, 0.43, 0.66, odd ? 0.22 : 0.08)
    edge: own ? 2 : 0
    edgeColor: Theme.good
}
