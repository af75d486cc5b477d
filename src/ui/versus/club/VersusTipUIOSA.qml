import QtQuick
import Look

// How often the club has played a formation or a tactic.
TableRow {
    height: 76

    Picture { id: imageIcon; visible: picture; width: 56; height: 56; anchors.verticalCenter: parent.verticalCenter }
    Cell { id: nameText; fills: true }
    Cell { id: countText; width: 90; rank: "strong" }
}
