import QtQuick
import Look

// What a place of the final table brings, or a title.
TableRow {
    id: root

    property int medal: 0
    property string icon // of a title

    height: Theme.rowHeight(root, root.icon ? 96 : 52)
    spacing: 12

    Item {
        width: root.icon ? 64 : 40; height: parent ? parent.height : 52
        Picture { visible: root.medal > 0; anchors.centerIn: parent; width: 36; height: 44; picture: root.medal > 0 ? "Sprites/Mark/medal_" + root.medal : "" }
        Icon { visible: root.icon; anchors.centerIn: parent; name: root.icon; size: 48; color: Theme.gold }
    }
    NameCell { id: awardName; rank: root.icon ? "strong" : "body" }
    Icon { height: parent.height; name: "paid"; size: 28; color: Theme.gold }
    Cell { id: coinText; width: 64; font.bold: true; horizontalAlignment: Text.AlignLeft }
    Icon { visible: !root.icon; height: parent.height; name: "payments"; size: 28; color: Theme.good }
    Cell { id: moneyText; visible: !root.icon; width: 130; font.bold: true; horizontalAlignment: Text.AlignLeft }
}
