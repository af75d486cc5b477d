import QtQuick
import Look

// Eleven places on a pitch, and below it the bench, the formations or the tactics.
Item {
    id: root

    property bool hasMisfits: false // somebody plays where he is weaker
    property int changes: -1 // substitutions left; -1 before the match
    property bool isBest: true // the button "Best eleven" would change nothing
    property bool sparesTired: false // it would replace tired men: it is the main button then
    property bool opensFootballer: false // Enter opens a footballer's page, and Space picks him up
    property bool isHolding: false // a man is held
    property bool isBenchCovered: false // something else covers the bench
    readonly property string worry: isHolding ? held.worry : "" // of the held man; shown below the pitch, on the left
    property string news           // what a button has just done
    property bool isAway: false    // a man is banned; said once

    width: parent ? parent.width : 720

    // While a man is held, keys stay within the editor. Escape puts him back, and so does a touch beside all places.
    onIsHoldingChanged: {
        let screen = parent
        while (screen && !(screen instanceof ScreenRoot)) screen = screen.parent
        if (screen) screen.keysWithin = isHolding ? root : null
    }
    Touchable { id: letGoBtn; visible: root.isHolding; anchors.fill: parent; label: "Let go of him"; sound: ""; byKeys: false; escapeKey: true }

    Pitch {
        id: pitch
        anchors { left: parent.left; right: parent.right; top: parent.top; bottom: signs.top; bottomMargin: 4 }
    }
    Plate { anchors { top: pitch.bottom; left: pitch.left; right: pitch.right } height: 38; radius: 12; color: Theme.sunken }
    Row { // explains the signs on the cards, unless there is something to say
        id: signs

        readonly property string words: root.news || (root.isAway ? qsTr("Banned men stay out until you put them back") : "")

        // Long languages have no room for the last sign.
        readonly property real needed: [formSign, staminaSign, ratingSign, injuredSign, bannedSign]
            .filter(sign => sign === bannedSign || sign.isUsed).reduce((sum, sign) => sum + sign.width + spacing, 0)

        anchors { horizontalCenter: parent.horizontalCenter; bottom: actions.top; bottomMargin: 8 }
        height: 30
        spacing: 20 // more than between a sign and its word
        visible: !words

        component Sign: Row {
            property alias text: word.text
            property bool isUsed: true
            visible: isUsed
            layoutDirection: Qt.RightToLeft // puts the sign before its word
            spacing: 6
            height: parent.height
            Caption { id: word; anchors.verticalCenter: parent.verticalCenter; rank: "tiny"; color: Theme.text }
        }
        Sign { id: formSign; text: "Form"; Picture { anchors.verticalCenter: parent.verticalCenter; width: 28; height: 28; picture: "Sprites/PlayerStatus/5" } }
        Sign { id: staminaSign; text: root.sparesTired ? qsTr("Tired") : qsTr("Stamina"); Plate { anchors.verticalCenter: parent.verticalCenter; width: 36; height: 8; radius: 4; color: root.sparesTired ? Theme.fair : Theme.good } }
        Sign {
            id: ratingSign; isUsed: root.changes >= 0 || root.hasMisfits; text: root.changes < 0 ? qsTr("Weaker here") : qsTr("Rating")
            Caption {
                anchors.verticalCenter: parent.verticalCenter; rank: "tiny"; font.bold: true
                text: root.changes < 0 ? "●" : (6.8).toLocaleString(Qt.locale(), "f", 1)
                color: root.changes < 0 ? Theme.fair : Theme.text
            }
        }
        Sign { id: injuredSign; text: "Injured"; Icon { anchors.verticalCenter: parent.verticalCenter; name: "personal_injury"; size: 28; color: Theme.poor } }
        Sign { id: bannedSign; isUsed: signs.needed <= root.width - 8; text: "Banned"; Icon { anchors.verticalCenter: parent.verticalCenter; name: "block"; size: 28; color: Theme.poor } }
    }
    Caption {
        visible: signs.words
        anchors { horizontalCenter: parent.horizontalCenter; top: signs.top; bottom: signs.bottom }
        width: parent.width - 16
        Squeeze.room: width
        rank: "tiny"
        color: Theme.text
        text: signs.words
        horizontalAlignment: Text.AlignHCenter
    }
    // Buttons for the eleven, below the pitch.
    Item { id: actions; anchors { left: parent.left; right: parent.right; bottom: tabs.top; bottomMargin: 6 } height: 84 }
    Plate {
        visible: root.worry
        anchors { left: actions.left; top: actions.top }
        width: bestBtn.width; height: 80
        radius: 20
        color: Theme.sunken
        opacity: 0.92
        Caption { x: 16; width: parent.width - 2 * x; height: parent.height; font.bold: true; text: root.worry; color: Theme.fair }
    }
    Chip {
        readonly property Item there: Window.activeFocusItem
        readonly property bool hasKeys: there instanceof FormationPlayerBox && !there.isEmpty
        visible: !root.isHolding && !root.isBenchCovered
        anchors { left: actions.left; verticalCenter: actions.verticalCenter }
        text: hasKeys ? (root.opensFootballer ? qsTr("Space picks him up") : qsTr("Enter picks him up")) : qsTr("Drag to swap them")
        color: Theme.sunken
    }
    Chip {
        visible: root.changes >= 0
        anchors { right: actions.right; verticalCenter: actions.verticalCenter }
        icon: "swap_vert"
        text: qsTr("Changes left: %1").arg(root.changes)
        textColor: root.changes > 0 ? Theme.text : Theme.lackingOnBlue
        color: Theme.sunken
    }
    ActionButton {
        id: bestBtn
        visible: root.changes < 0 && !root.isHolding && !root.isBenchCovered
        interactable: !root.isBest
        anchors { right: actions.right; top: actions.top }
        width: (actions.width - 12) / 2
        kind: root.sparesTired ? "main" : "plain"
        rank: root.sparesTired ? "strong" : "small"
        text: "Best eleven"
    }
    Tabs {
        id: tabs
        visible: !root.isBenchCovered
        anchors { bottom: strips.top; bottomMargin: 8 }
        Tab { icon: "groups"; text: "Bench"; on: true }
        Tab { id: formationTab; icon: "grid_on" }
        Tab { id: tacticTab; icon: "route" }
    }
    Item {
        id: strips
        visible: !root.isBenchCovered
        anchors.bottom: parent.bottom
        width: parent.width; height: 140

        component Strip: ListArea {
            property int tab
            readonly property bool isLong: contentWidth > parent.width
            // Leaves room for the arrows.
            anchors { fill: parent; leftMargin: isLong ? 38 : 0; rightMargin: anchors.leftMargin }
            visible: tabs.selected === tab
            sideways: true
        }
        Strip { id: bench; tab: 0 }
        component Page: Touchable { // an arrow that turns a page; reaches to the edge of the canvas
            property bool atEnd: false
            readonly property Item strip: [bench, formations, tactics][tabs.selected]
            z: -1 // a card that it touches takes the touches on its face
            ring: false
            byKeys: false // arrow keys go along the cards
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
                edgeColor: Theme.edge
                Icon { anchors.centerIn: parent; name: parent.parent.atEnd ? "chevron_right" : "chevron_left"; size: 44 }
            }
        }
        Strip { id: formations; tab: 1 }
        Strip { id: tactics; tab: 2 }
        Page { id: leftBtn; label: bench.visible ? qsTr("Better men") : qsTr("Previous") }
        Page { id: rightBtn; atEnd: true; label: bench.visible ? qsTr("More men") : qsTr("Next") }
    }

    // Cards that move.
    FormationPlayer { id: other; visible: false }
    FormationPlayer { id: held; visible: false }
}
