import QtQuick
import Look

Touchable {
    id: btn

    property bool odd: false
    property alias name: nameText.text

    width: parent ? parent.width : 640; height: Theme.touch
    sound: "switch_select"

    Plate { anchors.fill: parent; radius: 14; visible: !btn.odd || btn.hovered; color: btn.hovered ? Theme.raised : Theme.panel }
    Picture { id: flag; x: 16; width: 56; height: 42; anchors.verticalCenter: parent.verticalCenter }
    Caption { id: nameText; anchors { fill: parent; leftMargin: 92; rightMargin: 16 } }
}
