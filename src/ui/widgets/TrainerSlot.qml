import QtQuick
import Look

// A personal trainer, or an empty place for one.
Touchable {
    id: root

    property string gain // what the trainer improves

    ring: false
    implicitWidth: 324; implicitHeight: 128

    Card { anchors.fill: parent; opacity: root.pressed ? 0.8 : 1; edgeColor: root.activeFocus ? Theme.text : Theme.edge }
    Picture { id: iconBack; x: 10; anchors.verticalCenter: parent.verticalCenter; width: 80; height: 80 }
    Picture { id: icon; anchors.fill: iconBack }
    Column {
        anchors { left: iconBack.right; leftMargin: 10; right: parent.right; rightMargin: 8; verticalCenter: parent.verticalCenter }
        spacing: 2
        Caption { id: nameText; width: parent.width; Squeeze.room: width; rank: "small"; font.bold: true; color: Theme.text }
        Row {
            width: parent.width
            spacing: 6
            Caption { id: rateText; rank: "small"; font.bold: true; color: Theme.good }
            Caption { width: parent.width - x; Squeeze.room: width; rank: "small"; text: root.gain }
        }
        Caption { id: costText; width: parent.width; rank: "small" }
    }
}
