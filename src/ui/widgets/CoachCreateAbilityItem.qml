import QtQuick
import Look

// An ability that is counted in a few steps, and what it is good for.
Item {
    id: root

    property alias reached: pips.reached
    property alias count: pips.count

    width: parent ? parent.width : 560
    height: parent && parent.itemHeight || 58

    Column {
        anchors.verticalCenter: parent.verticalCenter
        width: parent.width
        Item {
            width: parent.width; height: 32
            Caption { id: nameText; height: parent.height; font.bold: true }
            Caption { id: levelText; anchors { right: pips.left; rightMargin: 12 } height: parent.height; rank: "small"; color: Theme.gold }
            Pips { id: pips; anchors { right: parent.right; verticalCenter: parent.verticalCenter } count: 10; size: 17; spacing: 5 }
        }
        Caption { id: useText; width: parent.width; height: 26; rank: "tiny" }
    }
}
