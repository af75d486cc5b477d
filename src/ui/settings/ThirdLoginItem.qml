import QtQuick
import Look

// An outside platform, and the player's name there.
Item {
    id: root

    property string platform
    property bool isBound: false

    width: parent ? parent.width : 600
    height: Theme.touch

    Caption { id: nameText; height: parent.height; text: root.platform; font.bold: true }
    Caption {
        id: userName
        anchors { left: nameText.right; right: btn.left; margins: Theme.gap }
        height: parent.height
        color: Theme.textSoft
    }
    ActionButton {
        id: btn
        anchors.right: parent.right
        width: 200
        kind: "plain"
        text: root.isBound ? qsTr("Unlink") : qsTr("Link")
        label: text + " " + root.platform
    }
}
