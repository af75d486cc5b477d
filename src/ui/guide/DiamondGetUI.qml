import QtQuick
import Look

Overlay {
    level: "notices"
    exit: FadeOutTransition { duration: 0.15 }
    entry: FadeInTransition { duration: 0.15 }

    Rectangle { anchors { fill: parent; leftMargin: -Theme.side; rightMargin: -Theme.side } color: "#050A14"; opacity: 0.6 }
    Item { id: targetObj; anchors { horizontalCenter: parent.horizontalCenter; top: parent.top; topMargin: 120 } width: 1; height: 1 }
    Card {
        id: diamondObj
        anchors.centerIn: parent
        width: row.width + 72; height: 132
        radius: height / 2
        accent: Theme.gold

        Shadow { z: -1 }
        Row {
            id: row
            anchors.centerIn: parent
            spacing: 20
            Picture { width: 88; height: 88; picture: "Sprites/Mark/diamond" }
            Caption { id: diamondCount; height: 88; rank: "huge"; color: Theme.gold }
        }
    }
}
