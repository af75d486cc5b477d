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
        y: parent.height * 0.34 - height / 2
        width: root.isUp ? Math.min(parent.height * 0.5, 640) : 460; height: width

        Picture { id: light; anchors.fill: parent; visible: root.isUp; picture: "Sprites/Light/gold" }
        Picture { id: clubIcon; anchors.centerIn: parent; width: root.isUp ? parent.width * 0.48 : 230; height: width }
    }
    Chip {
        id: bonus
        anchors { horizontalCenter: parent.horizontalCenter; top: stage.bottom; topMargin: -48 }
        visible: root.isUp
        icon: "payments"
        textColor: Theme.gold
        color: Theme.sunken
        height: 56
    }
}
