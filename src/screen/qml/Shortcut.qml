import QtQuick
import Look

// Leads to another screen: a symbol with its name below. Several stand in a row.
Touchable {
    id: root

    property string icon
    property string text
    property color color: Theme.text
    property bool news: false
    property real part: 1 // its share of the row's width

    ring: false
    implicitWidth: 120; implicitHeight: Theme.touch
    sound: "main_btn_switch"

    Plate {
        anchors.fill: parent
        radius: 18
        color: root.pressed ? Theme.panel : root.hovered ? Theme.raised : Theme.panelLight
        edge: 2
        edgeColor: root.activeFocus ? Theme.text : Theme.edge
    }
    Icon {
        id: symbol
        anchors { horizontalCenter: parent.horizontalCenter; top: parent.top; topMargin: 9 }
        name: root.icon
        size: 40
        color: root.color
    }
    Caption {
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 9 }
        width: Math.min(implicitWidth, parent.width - 16)
        Squeeze.room: parent.width - 16
        rank: "tiny"
        text: root.text
    }
    Badge { id: badge; visible: root.news; anchors { left: symbol.right; leftMargin: -6; top: symbol.top; topMargin: -2 } }
}
