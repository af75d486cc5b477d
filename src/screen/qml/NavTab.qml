import QtQuick
import Look

// One page of the bar. `on` says that it is open, `news` that something waits there.
Touchable {
    id: root

    property string icon
    property string text
    property bool on: false
    property bool news: false

    ring: false
    implicitWidth: 144; height: Theme.bar
    sound: "main_btn_switch"
    Accessible.role: Accessible.PageTab

    Plate {
        anchors { horizontalCenter: parent.horizontalCenter; top: parent.top }
        width: parent.width - 28; height: 5; radius: 2.5
        visible: root.on
        color: Theme.gold
    }
    Plate {
        anchors { fill: parent; margins: 8 }
        radius: 16
        visible: root.activeFocus
        color: "transparent"
        edge: 2
        edgeColor: Theme.text
    }
    Icon {
        id: symbol
        anchors { horizontalCenter: parent.horizontalCenter; top: parent.top; topMargin: root.pressed ? 24 : 20 }
        name: root.icon
        size: 50
        color: root.on ? Theme.gold : root.hovered ? Theme.text : Theme.textSoft
    }
    Caption {
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 16 }
        width: Math.min(implicitWidth, parent.width - 8)
        Squeeze.room: parent.width - 8
        rank: "small"
        text: root.text
        color: symbol.color
        font.bold: root.on
    }
    Badge { id: badge; visible: root.news; anchors { left: symbol.right; leftMargin: -8; top: symbol.top } }
}
