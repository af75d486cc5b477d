import QtQuick
import Look

TableRow {
    id: root

    height: 104

    Picture { id: portrait; width: 84; height: 84; anchors.verticalCenter: parent.verticalCenter }
    Cell { id: nameText; fills: true; rank: "strong" }
    Cell { id: roleText; width: 150; rank: "small" }
    Cell { id: fansText; width: 90 }
    Cell { id: honorText; width: 80; color: Theme.gold }

    data: Touchable { id: btn; anchors.fill: parent; label: "Choose"; sound: "" }
}
