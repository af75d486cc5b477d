import QtQuick
import Look

// A saved career, or a free place for one.
Touchable {
    id: btn

    property bool selected: false
    property string icon: "" // icon of a free place
    property alias picture: roleImage.picture

    ring: false
    interactable: !selected // Enter then presses the main button
    width: parent ? parent.width : 664; height: Theme.rowHeight(btn, 88)
    sound: icon === "playlist_add" ? "" : "switch_select"

    Plate {
        anchors.fill: parent
        radius: 18
        color: btn.selected ? Theme.raised : btn.hovered ? Theme.panelLight : Theme.panel
        edge: btn.selected ? 4 : 2
        edgeColor: btn.selected ? Theme.gold : btn.activeFocus ? Theme.text : Theme.edge
        opacity: btn.icon && !btn.hovered ? 0.8 : 1

        Picture { id: roleImage; visible: !btn.icon; x: 20; width: 68; height: 68; anchors.verticalCenter: parent.verticalCenter }
        Icon { visible: btn.icon; name: btn.icon; x: 28; size: 52; color: Theme.textSoft; anchors.verticalCenter: parent.verticalCenter }
        Column {
            anchors { left: parent.left; leftMargin: 108; right: parent.right; rightMargin: 20; verticalCenter: parent.verticalCenter }
            Caption { id: nameText; width: parent.width; rank: "strong" }
            Caption { id: ageText; visible: text; width: parent.width; rank: "small" }
        }
    }
}
