import QtQuick
import Look

// A club's badge. `led` marks a club that a person leads, among clubs of the computer, and `won` the winner of a match.
Picture {
    id: root

    property bool led: false
    property bool won: false

    Picture {
        visible: root.led || root.won
        anchors { right: parent.right; bottom: parent.bottom; margins: -width / 5 }
        width: Math.max(22, root.width * 0.4); height: width
        picture: root.won ? "Sprites/VersusImg/img_393" : root.led ? "Sprites/Mark/led" : ""
    }
}
