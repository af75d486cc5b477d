import QtQuick
import Look

// An ability that is counted in a few steps. Where a finger finds it, it tells what it is good for.
Touchable {
    id: root

    property alias reached: pips.reached
    property alias count: pips.count

    interactable: height >= Theme.touch
    width: parent ? parent.width : 560
    height: parent && parent.itemHeight > 52 ? parent.itemHeight : 52
    sound: ""

    Caption { id: nameText; width: Math.min(implicitWidth, parent.width - pips.width - 84); height: parent.height }
    Icon { visible: root.interactable; anchors { left: nameText.right; leftMargin: 6; verticalCenter: parent.verticalCenter } name: "info"; size: 24; color: root.hovered || root.activeFocus ? Theme.text : Theme.textSoft }
    Caption { id: levelText; anchors { right: pips.left; rightMargin: 12 } height: parent.height; rank: "small"; color: Theme.gold }
    Pips { id: pips; anchors { right: parent.right; verticalCenter: parent.verticalCenter } count: 10; size: 17; spacing: 5 }
}
