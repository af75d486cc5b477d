import QtQuick
import Look

// Eleven places on a pitch, and below it the bench, the formations or the tactics.
Item {
    id: root

    property bool isOutwitted: false // the chosen tactic does nothing in this match
    property int changes: -1 // that are left; before the match nobody counts them

    // Who is on and should sit, and what the side would win by it.
    property int weary: 0
    property bool isHurt: false
    property int gain: 0
    property bool restsFirst: false // Enter lets them sit down before it plays on
    readonly property bool hasRest: restsFirst && restBtn.visible

    property bool isHolding: false // somebody, over the pitch
    property bool isBusy: false    // something else lies where the bench is

    width: parent ? parent.width : 720

    Pitch {
        id: pitch
        anchors { left: parent.left; right: parent.right; top: parent.top; bottom: tabs.top; bottomMargin: 8 }
    }
    ActionButton {
        id: restBtn
        visible: root.gain > 0 && !root.isHolding && !root.isBusy
        anchors { left: pitch.left; bottom: pitch.bottom; margins: 8 }
        width: (pitch.width - held.width) / 2 - 16
        kind: root.restsFirst ? "main" : "plain"
        enterKey: root.restsFirst
        rank: "small"
        text: root.weary === 1 ? (root.isHurt ? "Rest 1 unfit man" : "Rest 1 tired man")
                               : (root.isHurt ? qsTr("Rest %1 unfit men") : qsTr("Rest %1 tired men")).arg(root.weary)
        note: qsTr("Strength +%1").arg(root.gain)
    }
    Plate {
        visible: root.isHolding
        anchors { left: pitch.left; bottom: pitch.bottom; margins: 8 }
        width: restBtn.width; height: 80
        radius: 20
        color: Theme.sunken
        opacity: 0.92
        Caption { x: 16; y: 6; height: 36; rank: "body"; font.bold: true; text: held.worry || "Fit"; color: held.worry ? Theme.fair : Theme.good }
        Caption { x: 16; y: 40; height: 32; rank: "small"; text: held.trouble === "banned" ? "Misses this match" : qsTr("Plays at %1%").arg(held.share) }
    }
    Chip { // for whoever comes without a mouse
        readonly property Item there: Window.activeFocusItem
        visible: there instanceof FormationPlayerBox && !there.isEmpty && !root.isHolding && !root.isBusy
        anchors { left: pitch.left; bottom: restBtn.visible ? restBtn.top : pitch.bottom; margins: 8 }
        text: "Space picks him up"
        color: Theme.sunken
    }
    Chip {
        visible: root.changes >= 0
        anchors { right: pitch.right; bottom: pitch.bottom; margins: 14 }
        icon: "swap_vert"
        text: qsTr("%1 left").arg(root.changes)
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
        visible: !root.isBusy
        anchors { bottom: strips.top; bottomMargin: 8 }
        Tab { icon: "groups"; text: "Bench"; on: true }
        Tab { id: formationTab; icon: "grid_on" }
        Tab { id: tacticTab; icon: "route" }
    }
    Badge { visible: root.isOutwitted && !root.isBusy; anchors { right: tabs.right; top: tabs.top; topMargin: -6; rightMargin: -2 } }
    Item {
        id: strips
        visible: !root.isBusy
        anchors.bottom: parent.bottom
        width: parent.width; height: 140

        component Strip: ListArea {
            property int tab
            anchors.fill: parent
            visible: tabs.selected === tab
            sideways: true
        }
        Strip { id: bench; tab: 0 }
        component Page: Touchable { // reaches to the edge of the canvas, and over as little of a card as it can
            property bool atEnd: false
            readonly property Item strip: [bench, formations, tactics][tabs.selected]
            ring: false
            visible: interactable
            interactable: atEnd ? strip.contentX < strip.contentWidth - strip.width - 4 : strip.contentX > 4
            x: atEnd ? parent.width + 20 - width : -20
            width: Theme.touch; height: parent.height
            Plate {
                x: parent.atEnd ? parent.width - width : 0; y: 20
                width: 52; height: parent.height - 40
                radius: 16
                color: Theme.sunken
                edge: 2
                edgeColor: parent.activeFocus ? Theme.text : Theme.edge
                Icon { anchors.centerIn: parent; name: parent.parent.atEnd ? "chevron_right" : "chevron_left"; size: 44 }
            }
        }
        Strip { id: formations; tab: 1 }
        Strip { id: tactics; tab: 2 }
        Page { id: leftBtn; label: bench.visible ? "Better men" : "Back" }
        Page { id: rightBtn; atEnd: true; label: bench.visible ? "More men" : "More" }
    }

    // On their way.
    FormationPlayer { id: other; visible: false }
    FormationPlayer { id: held; visible: false }
}
