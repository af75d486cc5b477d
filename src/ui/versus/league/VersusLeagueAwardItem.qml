import QtQuick
import Look

TableRow {
    id: root

    property int medal: 0
    property bool isTitle: false

    height: Theme.rowHeight(root, 52)

    Picture { visible: root.medal > 0; anchors.verticalCenter: parent.verticalCenter; width: 44; height: 44; picture: root.medal > 0 ? "Sprites/Mark/medal_" + root.medal : "" }
    Cell { id: awardName; visible: root.medal === 0; width: 44; fills: root.isTitle; font.bold: true }
    Cell { visible: !root.isTitle; fills: true }
    Icon { height: parent.height; name: "paid"; size: 30; color: Theme.gold }
    Cell { id: coinText; width: 76; rank: "strong"; horizontalAlignment: Text.AlignLeft }
    Icon { visible: !root.isTitle; height: parent.height; name: "payments"; size: 30; color: Theme.good }
    Cell { id: moneyText; visible: !root.isTitle; width: 110; rank: "strong"; horizontalAlignment: Text.AlignLeft }
}
