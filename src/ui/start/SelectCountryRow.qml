import QtQuick
import Look

Touchable {
    id: btn

    property bool odd: false
    property bool chosen: false
    property alias name: nameText.text

    width: parent ? parent.width : 640; height: Theme.rowHeight(btn, Theme.touch)
    sound: "switch_select"

    Plate {
        anchors.fill: parent
        radius: 14
        color: btn.hovered || btn.chosen ? Theme.raised : btn.odd ? Theme.panelLight : Theme.panel
        edge: btn.chosen ? 4 : 0; edgeColor: Theme.gold
    }
    Picture { id: flag; x: 16; width: 56; height: 42; anchors.verticalCenter: parent.verticalCenter }
    Caption { id: nameText; anchors { fill: parent; leftMargin: 92; rightMargin: 64 } font.bold: btn.chosen }
    Icon { visible: btn.chosen; anchors { right: parent.right; rightMargin: 20; verticalCenter: parent.verticalCenter } name: "check"; color: Theme.gold }
}
