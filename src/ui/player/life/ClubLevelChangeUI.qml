import QtQuick
import Look

// Up or down: after this nothing is as it was, not even the away grounds.
Splash {
    id: root

    property bool isUp: false

    picture: isUp ? "Sprites/Background/stadium" : "Sprites/Background/winter"
    title: isUp ? "Going up!" : "Going down"

    Item {
        id: stage
        anchors.horizontalCenter: parent.horizontalCenter
        y: parent.height * 0.3 - height / 2
        width: 460; height: width

        Picture { id: light; anchors.fill: parent; visible: root.isUp; picture: "Sprites/Light/gold" }
        Picture { id: clubIcon; anchors.centerIn: parent; width: 230; height: 230 }
    }
    Chip {
        id: bonus
        anchors { horizontalCenter: parent.horizontalCenter; top: stage.bottom; topMargin: -20 }
        visible: root.isUp
        icon: "payments"
        textColor: Theme.gold
        color: Theme.sunken
        height: 56
    }
}
