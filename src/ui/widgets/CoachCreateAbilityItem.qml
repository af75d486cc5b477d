import QtQuick
import Look

// An ability that is counted in a few steps.
Item {
    property alias reached: pips.reached
    property alias count: pips.count

    width: parent ? parent.width : 560
    height: parent && parent.itemHeight > 52 ? parent.itemHeight : 52

    Caption { id: nameText; width: parent.width - pips.width - 84; height: parent.height }
    Caption { id: levelText; anchors { right: pips.left; rightMargin: 12 } height: parent.height; rank: "small"; color: Theme.gold }
    Pips { id: pips; anchors { right: parent.right; verticalCenter: parent.verticalCenter } count: 10; size: 17; spacing: 5 }
}
