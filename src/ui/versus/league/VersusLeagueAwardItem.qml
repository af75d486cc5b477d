import QtQuick
import Look

TableRow {
    id: root

    property int medal: 0
    property bool isTitle: false
    readonly property real face: Math.min(height - 16, 190)

    height: Theme.rowHeight(root, 52)
    spacing: isTitle ? 16 : 6

    Picture { visible: root.medal > 0; anchors.verticalCenter: parent.verticalCenter; width: 36; height: 44; picture: root.medal > 0 ? "Sprites/Mark/medal_" + root.medal : "" }
    Cell { id: rankText; visible: root.medal === 0 && !root.isTitle; opacity: clubIcon.picture ? 1 : 0; width: 36; font.bold: true }
    Picture { id: clubIcon; visible: picture; width: root.isTitle ? root.face : 40; height: width; anchors.verticalCenter: parent.verticalCenter }
    Plate {
        visible: root.isTitle && !clubIcon.visible // nobody has won it yet
        width: root.face; height: width; radius: Theme.round
        anchors.verticalCenter: parent.verticalCenter
        color: Theme.sunken
        Icon { anchors.centerIn: parent; name: "person_outline"; size: 72; color: Theme.textFaint }
    }
    NameCell { id: awardName; rank: root.isTitle ? "strong" : "small"; color: root.own ? Theme.own : Theme.text }
    Icon { height: parent.height; name: "paid"; size: 28; color: Theme.gold }
    Cell { id: coinText; width: 53; rank: "small"; font.bold: true; horizontalAlignment: Text.AlignLeft }
    Icon { visible: !root.isTitle; height: parent.height; name: "payments"; size: 28; color: Theme.good }
    Cell { id: moneyText; visible: !root.isTitle; width: 114; rank: "small"; font.bold: true; horizontalAlignment: Text.AlignLeft }
}
