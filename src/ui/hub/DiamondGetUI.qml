import QtQuick
import Look

Overlay {
    level: "notices"
    exit: FadeOutTransition { duration: 0.15 }

    Item { id: targetObj; anchors { horizontalCenter: parent.horizontalCenter; top: parent.top; topMargin: 120 } width: 1; height: 1 }
    Column {
        id: diamondObj
        anchors.centerIn: parent
        spacing: 4
        Picture { anchors.horizontalCenter: parent.horizontalCenter; width: 120; height: 120; picture: "Sprites/Mark/diamond" }
        Caption { id: diamondCount; anchors.horizontalCenter: parent.horizontalCenter; rank: "huge"; color: Theme.gold; style: Text.Outline; styleColor: Theme.night }
    }
}
