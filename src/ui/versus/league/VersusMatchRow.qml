import QtQuick
import Look

MatchLine {
    id: root

    height: Theme.rowHeight(root, Theme.touch)
    inset: outcome ? 18 : 8

    property string outcome // of the player's club: "won", "drawn", "lost"

    Plate {
        visible: root.outcome
        x: 2; y: 12; width: 6; height: parent.height - 24; radius: 3
        color: root.outcome === "won" ? Theme.good : root.outcome === "drawn" ? Theme.fair : Theme.poor
    }
}
