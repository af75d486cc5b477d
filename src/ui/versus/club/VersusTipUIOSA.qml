import QtQuick
import Look

// How often the club has played a formation or a tactic.
TableRow {
    height: 76

    Picture {
        id: imageIcon
        width: 56; height: 56; anchors.verticalCenter: parent.verticalCenter
        Icon { visible: !parent.picture; anchors.centerIn: parent; name: "route"; size: 44; color: Theme.gold }
    }
    Cell { id: nameText; fills: true }
    Cell { id: countText; width: 90; rank: "strong" }
}
