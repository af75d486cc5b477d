import QtQuick
import Look

// A number between two buttons that make it smaller and larger.
Item {
    id: root

    property alias text: value.text
    property bool least: false // it cannot get smaller
    property bool most: false

    implicitWidth: 360; implicitHeight: Theme.touch

    Plate { anchors { fill: parent; topMargin: 6; bottomMargin: 6 } radius: height / 2; color: Theme.sunken; edge: 2; edgeColor: Theme.edge }
    IconButton { id: minusBtn; icon: "remove"; label: "Less"; interactable: !root.least }
    Caption { id: value; anchors.centerIn: parent; width: parent.width - 2 * Theme.touch; rank: "strong"; horizontalAlignment: Text.AlignHCenter }
    IconButton { id: plusBtn; anchors.right: parent.right; icon: "add"; label: "More"; interactable: !root.most }
}
