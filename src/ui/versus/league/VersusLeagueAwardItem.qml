import QtQuick
import Look

TableRow {
    id: root

    property int medal: 0
    property bool isTitle: false

    height: Theme.rowHeight(root, 52)
    spacing: isTitle ? 16 : 8

    Picture { visible: root.medal > 0; anchors.verticalCenter: parent.verticalCenter; width: 44; height: 44; picture: root.medal > 0 ? "Sprites/Mark/medal_" + root.medal : "" }
    Cell { id: rankText; visible: root.medal === 0 && !root.isTitle && clubIcon.picture; width: 44; font.bold: true }
    Picture { id: clubIcon; visible: picture; width: root.isTitle ? Math.min(root.height - 16, 112) : 40; height: width; anchors.verticalCenter: parent.verticalCenter }
    NameCell { id: awardName; rank: root.isTitle ? "strong" : "small"; color: root.own ? Theme.own : Theme.text }
    Icon { height: parent.height; name: "paid"; size: 28; color: Theme.gold }
    Cell { id: coinText; width: 52; font.bold: true; horizontalAlignment: Text.AlignLeft }
    Icon { visible: !root.isTitle; height: parent.height; name: "payments"; size: 28; color: Theme.good }
    Cell { id: moneyText; visible: !root.isTitle; width: 82; font.bold: true; horizontalAlignment: Text.AlignLeft }
}
