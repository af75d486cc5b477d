import QtQuick
import Look

// Eleven places on a pitch, and below it the bench, the formations or the tactics.
Item {
    id: root

    property bool isOutwitted: false // the chosen tactic does nothing in this match
    property int changes: -1 // that are left; before the match nobody counts them

    width: parent ? parent.width : 720

    Pitch {
        id: pitch
        anchors { left: parent.left; right: parent.right; top: parent.top; bottom: tabs.top; bottomMargin: 10 }
    }
    Chip {
        visible: root.changes >= 0
        anchors { left: pitch.left; bottom: pitch.bottom; margins: 14 }
        icon: "swap_vert"
        text: root.changes + " left"
        textColor: root.changes > 0 ? Theme.text : Theme.lackingOnBlue
        color: Theme.sunken
    }
    IconButton {
        id: bestBtn
        visible: root.changes < 0
        anchors { right: pitch.right; bottom: pitch.bottom; margins: 4 }
        icon: "auto_fix_high"
        label: "The best eleven of today"
    }
    Tabs {
        id: tabs
        anchors { bottom: strips.top; bottomMargin: 8 }
        Tab { icon: "groups"; text: "Bench"; on: true }
        Tab { id: formationTab; icon: "grid_on" }
        Tab { id: tacticTab; icon: "route" }
    }
    Badge { visible: root.isOutwitted; anchors { right: tabs.right; top: tabs.top; topMargin: -6; rightMargin: -2 } }
    Item {
        id: strips
        anchors.bottom: parent.bottom
        width: parent.width; height: 152 // a rating stands above its card

        component Strip: ListArea {
            property int tab
            anchors.fill: parent
            visible: tabs.selected === tab
            sideways: true
        }
        Strip { id: bench; tab: 0 }
        component Page: Touchable {
            visible: bench.visible && interactable
            width: 52; height: parent.height
            Plate { anchors { fill: parent; topMargin: 24; bottomMargin: 24 } radius: 16; color: Theme.sunken; opacity: 0.85; edge: parent.activeFocus ? 2 : 0; edgeColor: Theme.text }
        }
        Page {
            id: benchLeftBtn
            label: "Better men"
            interactable: bench.contentX > 4
            Icon { anchors.centerIn: parent; name: "chevron_left"; size: 44 }
        }
        Page {
            id: benchRightBtn
            anchors.right: parent.right
            label: "More men"
            interactable: bench.contentX < bench.contentWidth - bench.width - 4
            Icon { anchors.centerIn: parent; name: "chevron_right"; size: 44 }
        }
        Strip { id: formations; tab: 1 }
        Strip { id: tactics; tab: 2 }
    }

    // On their way.
    FormationPlayer { id: other; visible: false }
    FormationPlayer { id: held; visible: false }
}
