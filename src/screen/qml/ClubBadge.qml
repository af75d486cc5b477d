import QtQuick
import Look

// A club's badge. `led` marks a club that a person leads, among clubs of the computer.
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
