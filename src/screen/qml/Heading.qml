import QtQuick
import Look

// Names what follows in a card or on a page.
Item {
    id: root

    property alias text: label.text
    property alias icon: symbol.name
    property color accent: Theme.gold

    width: parent ? parent.width : implicitWidth
    implicitWidth: label.x + label.implicitWidth
    implicitHeight: 44

    Plate {
        visible: !symbol.visible
        y: 9; width: 6; height: 26; radius: 3
        color: root.accent
    }
    Icon { id: symbol; visible: name; width: 34; height: parent.height; size: 32; color: root.accent }
    Caption {
        id: label
        x: symbol.visible ? 46 : 20
        width: parent.width - x; height: parent.height
        rank: "strong"
    }
}
