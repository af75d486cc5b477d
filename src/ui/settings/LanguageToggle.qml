import QtQuick
import Look

// A language to choose, by its own name.
Switchable {
    id: toggle

    width: parent ? (parent.width - (parent.columns - 1) * parent.spacing) / parent.columns : 300; height: Theme.touch
    sound: "switch_select"
    Accessible.role: Accessible.RadioButton

    Plate {
        anchors.fill: parent
        radius: 18
        color: toggle.on ? Theme.raised : toggle.hovered ? Theme.panelLight : Theme.panel
        edge: toggle.on ? 4 : 2
        edgeColor: toggle.on ? Theme.gold : toggle.activeFocus ? Theme.text : Theme.edge

        Caption { id: text; anchors { fill: parent; leftMargin: 20; rightMargin: 60 } font.bold: toggle.on }
        Icon { visible: toggle.on; anchors { right: parent.right; rightMargin: 16; verticalCenter: parent.verticalCenter } name: "check"; size: 34; color: Theme.gold }
    }
}
