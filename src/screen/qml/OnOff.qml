import QtQuick
import Look

// A switch with two states.
Switchable {
    id: root

    implicitWidth: 104; implicitHeight: Theme.touch
    sound: "switch_select"

    Plate {
        anchors { fill: parent; topMargin: 18; bottomMargin: 18 }
        radius: height / 2
        color: root.on ? Theme.good : Theme.sunken
        edge: 2
        edgeColor: root.activeFocus ? Theme.text : Theme.edge

        Plate {
            y: 5; x: root.on ? parent.width - width - 5 : 5
            width: parent.height - 10; height: width; radius: width / 2
            color: Theme.text
            Behavior on x { enabled: root.hovered || root.activeFocus; NumberAnimation { duration: 120; easing.type: Easing.OutQuad } }
        }
    }
}
