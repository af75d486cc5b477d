import QtQuick
import Look

// Promotion or relegation.
Splash {
    id: root

    property bool isUp: false

    picture: clubIcon.picture.replace("/ClubIcon/", "/ClubStadium/")
    dim: isUp ? 0 : 0.6
    title: isUp ? qsTr("Going up!") : qsTr("Going down")
    joy: isUp

    Item {
        id: place
        x: (parent.width - width) / 2; y: root.stage.y + (root.stage.height - height) / 2
        width: root.isUp ? root.stage.width * 1.25 : 460; height: width

        Picture { id: light; anchors.fill: parent; visible: root.isUp; picture: "Sprites/Light/gold" }
        Picture { id: clubIcon; anchors.centerIn: parent; width: root.isUp ? parent.width * 0.5 : 230; height: width }
    }
    Chip {
        id: bonus
        anchors { horizontalCenter: parent.horizontalCenter; top: place.bottom; topMargin: -72 }
        visible: root.isUp
        icon: "payments"
        textColor: Theme.gold
        color: Theme.sunken
        width: implicitWidth + 20; height: 64
        rank: "strong"
    }
}
