import QtQuick
import Look

// An ability with few levels, and what it is good for.
Item {
    id: root

    property int reached: 0

    width: parent ? parent.width : 560
    height: parent && parent.itemHeight || 58

    Item {
        anchors.verticalCenter: parent.verticalCenter
        width: parent.width; height: 57
        Item {
            width: parent.width; height: 29
            Caption { id: nameText; height: parent.height; font.bold: true }
            Caption { id: levelText; anchors { right: pips.left; rightMargin: 12 } height: parent.height; rank: "small"; color: Theme.gold }
            Pips { // shows no empty pips: he can reach far more levels than fit here
                id: pips
                x: parent.width - 215; anchors.verticalCenter: parent.verticalCenter
                count: Math.min(root.reached, 10); reached: count
                size: 17; spacing: 5
                Accessible.ignored: true // the level is read out beside it
            }
        }
        Caption { id: useText; y: 29; width: parent.width; Squeeze.room: width; height: 26; rank: "tiny" }
    }
    // A line where there is no room for a gap.
    Rectangle { visible: root.height < 70; y: -1; width: parent.width; height: 2; color: Theme.edge }
}
