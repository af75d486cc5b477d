import QtQuick
import Look

// One picture of several to choose from: a portrait, a badge, a formation. They stand in a Choice.
Switchable {
    id: root

    property alias picture: image.picture
    property alias grey: image.grey

    implicitWidth: 120; implicitHeight: 120
    sound: "switch_select"

    Plate {
        anchors { fill: parent; margins: 4 }
        radius: 18
        color: root.on ? Theme.raised : root.hovered ? Theme.panelLight : Theme.panel
        edge: root.on ? 4 : 2
        edgeColor: root.on ? Theme.gold : root.activeFocus ? Theme.text : Theme.edge
    }
    Plate { visible: root.on && root.activeFocus; anchors.fill: parent; radius: 22; color: "transparent"; edge: 2; edgeColor: Theme.text }
    Picture { id: image; anchors { fill: parent; margins: 14 } }
}
