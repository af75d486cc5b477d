import QtQuick
import Look

// A club's badge among clubs of people and of the computer: `led` marks those of people.
Picture {
    id: root

    property bool led: false

    Picture {
        visible: root.led
        anchors { right: parent.right; bottom: parent.bottom; margins: -width / 5 }
        width: Math.max(22, root.width * 0.4); height: width
        picture: root.led ? "Sprites/Mark/led" : ""
    }
}
