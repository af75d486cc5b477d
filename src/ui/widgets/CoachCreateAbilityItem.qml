import QtQuick
import Look

// An ability that is counted in a few steps, and what it is good for.
Item {
    id: root

    property int reached: 0

    width: parent ? parent.width : 560
    height: parent && parent.itemHeight || 58

    Item {
        anchors.verticalCenter: parent.verticalCenter
        width: parent.width; height: 54
        Item {
            width: parent.width; height: 32
            Caption { id: nameText; height: parent.height; font.bold: true }
            Caption { id: levelText; anchors { right: pips.left; rightMargin: 12 } height: parent.height; rank: "small"; color: Theme.gold }
            Pips { // none is left empty: he can learn far more than there is room for
                id: pips
                x: parent.width - 215; anchors.verticalCenter: parent.verticalCenter
                count: Math.min(root.reached, 10); reached: count
                size: 17; spacing: 5
                Accessible.ignored: true // the level is said beside it
            }
        }
        Caption { id: useText; y: 30; width: parent.width; height: 24; rank: "tiny" }
    }
    Rectangle { visible: root.height < 70; y: -1; width: parent.width; height: 1; color: Theme.edge } // where there is no room for a gap
}
