import QtQuick
import Look

// A potion: how strong it is, for how many matches, and what it costs.
Card {
    id: root

    property string name
    property bool active: false // it is being taken
    property bool better: false // stronger than the one that is being taken; the price is the difference
    property int remaining      // matches that are left of the present potion
    property int more           // matches that can be added

    width: parent ? parent.width : 640
    height: 140
    accent: active ? Theme.own : "transparent"

    Picture { id: icon; x: 18; width: 108; height: 126; anchors.verticalCenter: parent.verticalCenter }
    Plate {
        visible: root.better
        anchors { right: icon.right; top: icon.top; topMargin: 6 }
        width: 44; height: 44; radius: 22
        color: Theme.good
        edge: 3; edgeColor: Theme.panel
        Icon { anchors.centerIn: parent; name: "arrow_upward"; size: 24; color: Theme.ink }
    }
    Column {
        anchors { left: icon.right; leftMargin: 18; right: buyBtn.left; rightMargin: 12; verticalCenter: parent.verticalCenter }
        spacing: 4
        Caption { width: parent.width; rank: "strong"; text: Theme.heading(root.name) }
        Caption { id: buffText; width: parent.width; font.bold: true; color: Theme.good }
        Caption { id: battleText; visible: !root.remaining; width: parent.width; rank: "small" }
        Caption { visible: root.remaining; width: parent.width; rank: "small"; text: qsTr("Matches left: %1").arg(root.remaining) }
    }
    ActionButton {
        id: buyBtn
        anchors { right: parent.right; rightMargin: 18; verticalCenter: parent.verticalCenter }
        width: 192
        picture: "Sprites/Mark/diamond"
        note: root.active ? qsTr("+%1 matches").arg(root.more) : root.better ? qsTr("Upgrade") : qsTr("Buy")
        label: (root.active ? qsTr("More %1: %2") : root.better ? qsTr("Upgrade to %1: %2") : qsTr("Buy %1: %2")).arg(root.name).arg(text)
    }
}
