import QtQuick
import Look

// Eleven places on a pitch, and below it the bench, the formations or the tactics.
Item {
    id: root

    property string fault // why the chosen tactic has no effect in this match: "clash", "beaten"
    property string clashes // the formations in which the tactic never has an effect
    property int theirAttack: -1 // rating of the opponent's tactic; -1 while it is unknown
    property int theirDefence: -1
    property string theirRecent // the opponent's latest tactics, shown while this one's is unknown
    property bool hasMisfits: false // somebody plays where he is weaker
    property string theirUsual // its usual tactic, shown before it has played
    property string outlook // what the chosen tactic does against the one that is expected: "beats", "beaten"
    readonly property string expectation: outlook === "beats" ? qsTr("They usually play %1. Your tactic beats it.", "a tactic")
                                        : outlook === "beaten" ? qsTr("They usually play %1. It beats your tactic.", "a tactic") : ""
    property bool hadUnrest: false // in the first half unrest in the dressing room cancelled the tactic
    property int unrest: 0 // its chance in percent; it cancels the tactic
    readonly property bool mayHaveUnrest: unrest > 0
    property bool isTacticTabNew: false // the tactics were opened just now
    property int changes: -1 // substitutions left; -1 before the match

    // How many men should be taken off, and what the side would gain by it.
    property int menToTakeOff: 0
    property bool areAllTired: true // else one of them is injured or out of position
    property int gain: 0

    property bool isTiring: false // a man on the pitch will be tired before the match ends

    // The same for the button "Best eleven".
    property bool isBest: true
    property bool isAtHome: true // everybody plays in his own position
    property int bestGain: 0

    // Before it starts the half, Enter presses the button that makes the eleven stronger. It does so once, and not after
    // the player has moved a man himself.
    property bool improvesFirst: false
    property bool hasChanged: false // the eleven, since the line-up was opened
    readonly property int clearGain: 3
    readonly property bool picksBestNext: improvesFirst && !hasChanged && bestBtn.visible && bestGain >= clearGain && bestGain > gain
    readonly property bool restsNext: improvesFirst && !hasChanged && restBtn.visible && !picksBestNext

    // At half time: an injured man plays, or a change would clearly help.
    readonly property bool needsChanges: changes > 0 && !hasChanged && gain > 0 && (!areAllTired || gain >= clearGain)

    property bool hasLevels: false // formations have levels
    property bool opensFootballer: false // Enter opens a footballer's page, and Space picks him up
    property bool isHolding: false // a man is held
    property bool isBenchCovered: false // something else covers the bench
    property string news           // what a button has just done
    property bool isAway: false    // a man is absent and another one plays for him; shown once
    property bool comesBack: false // absent men come back to their places by themselves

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
    component Signs: Row { // one line of signs or words
        anchors { horizontalCenter: parent.horizontalCenter; bottom: actions.top; bottomMargin: 8 }
        height: 30
        spacing: 10
    }
    Signs {
        id: signs

        readonly property int tab: root.isBenchCovered ? 0 : tabs.selected
        readonly property string words: root.isHolding ? qsTr("+11 for one man is +1 Strength for the whole side.")
                                        : tab === 0 ? root.news || (root.isBenchCovered && root.hadUnrest ? qsTr("Unrest in the dressing room: your tactic had no effect.") : !root.isAway ? "" : root.comesBack ? qsTr("Injured and banned men usually come back to their places") : qsTr("Injured and banned men stay out until you put them back")) : tab === 2 ? (root.mayHaveUnrest && root.isTacticTabNew ? qsTr("Unrest can cancel your tactic. More Prestige makes it rarer.") : root.theirAttack >= 0 ? "" : root.expectation ? root.expectation.arg(root.theirRecent || root.theirUsual) : root.theirRecent ? qsTr("They played: %1").arg(root.theirRecent) : root.theirUsual ? qsTr("They usually play: %1").arg(root.theirUsual) : qsTr("A beaten tactic adds nothing"))
                                        : root.hasLevels ? qsTr("+ is what your abilities add. More forwards bring more shots.") : qsTr("Another formation needs other men. More forwards bring more shots.")
        visible: !words && tab !== 2
        spacing: 20 // more than between a sign and its word

        // Long languages have no room for the last sign.
        readonly property real needed: [formSign, todaySign, lastSign, ratingSign, injuredSign, bannedSign].filter(sign => sign === bannedSign || sign.isUsed).reduce((sum, sign) => sum + sign.width + spacing, 0)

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
        Sign { id: todaySign; isUsed: root.changes < 0; text: "Today"; Caption { anchors.verticalCenter: parent.verticalCenter; rank: "tiny"; font.bold: true; text: "%"; color: Theme.fair } }
        Sign { id: lastSign; text: root.isTiring ? qsTr("Will tire") : qsTr("Will last"); Plate { anchors.verticalCenter: parent.verticalCenter; width: 36; height: 8; radius: 4; color: root.isTiring ? Theme.fair : Theme.good } }
        Sign { id: ratingSign; isUsed: root.changes >= 0 || root.hasMisfits; text: root.changes < 0 ? qsTr("Weaker here") : qsTr("Rating"); Caption { anchors.verticalCenter: parent.verticalCenter; rank: "tiny"; font.bold: true; text: root.changes < 0 ? "●" : (6.8).toLocaleString(Qt.locale(), "f", 1); color: root.changes < 0 ? Theme.fair : Theme.text } }
        Sign { id: injuredSign; isUsed: root.changes >= 0; text: "Injured"; Icon { anchors.verticalCenter: parent.verticalCenter; name: "personal_injury"; size: 28; color: Theme.poor } }
        Sign { id: bannedSign; isUsed: signs.needed <= root.width - 8; text: "Banned"; Icon { anchors.verticalCenter: parent.verticalCenter; name: "block"; size: 28; color: Theme.poor } }
    }
    Signs {
        spacing: 13
        visible: !signs.words && signs.tab === 2 && root.theirAttack >= 0
        Sign { text: "Theirs:" }
        Sign { text: "Attack"; TacticDots { anchors.verticalCenter: parent.verticalCenter; icon: "sports_soccer"; count: Math.max(root.theirAttack, 0) } }
        Sign { text: "Defence"; TacticDots { anchors.verticalCenter: parent.verticalCenter; icon: "shield"; count: Math.max(root.theirDefence, 0) } }
    }
    Caption {
        visible: signs.words
        anchors { horizontalCenter: parent.horizontalCenter; top: signs.top; bottom: signs.bottom }
        width: parent.width - 16
        rank: "tiny"
        color: Theme.text
        text: signs.words
        horizontalAlignment: Text.AlignHCenter
    }
    // Buttons for the eleven, below the pitch.
    Item { id: actions; anchors { left: parent.left; right: parent.right; bottom: tabs.top; bottomMargin: 6 } height: 84 }
    ActionButton {
        id: restBtn
        visible: root.gain > 0 && !root.isHolding && !root.isBenchCovered
        anchors { left: actions.left; top: actions.top }
        width: (actions.width - 12) / 2
        kind: root.restsNext ? "main" : "plain"
        enterKey: root.restsNext
        leads: root.improvesFirst
        repeats: root.changes >= 0 // a player who holds down "Make your changes" also presses this button
        rank: "small"
        text: root.areAllTired ? qsTr("Rest %n tired man|Rest %n tired men", "", root.menToTakeOff) : qsTr("Take %n man off|Take %n men off", "", root.menToTakeOff)
        note: qsTr("Strength +%1").arg(root.gain)
    }
    Plate {
        visible: root.isHolding
        anchors { left: actions.left; top: actions.top }
        width: restBtn.width; height: 80
        radius: 20
        color: Theme.sunken
        opacity: 0.92
        Caption { x: 16; y: 6; height: 36; rank: "body"; font.bold: true; text: held.worry || (held.status > 0 && held.status < 3 ? qsTr("Out of form") : root.changes < 0 ? qsTr("Can play to the end") : qsTr("Ready to play")); color: held.worry || held.status < 3 ? Theme.fair : Theme.good }
        Caption { x: 16; y: 40; height: 32; rank: "small"; text: held.trouble && root.changes < 0 ? (held.trouble === "banned" ? qsTr("Misses this match") : qsTr("Plays when he has recovered")) : held.worry || held.status > 2 || !held.status ? qsTr("Plays at %1%").arg(held.share) : root.hasLevels ? qsTr("Wins and Spirit lift it") : qsTr("At %1%. Wins lift it.").arg(held.share) }
    }
    Chip {
        readonly property Item there: Window.activeFocusItem
        readonly property bool hasKeys: there instanceof FormationPlayerBox && !there.isEmpty
        visible: (hasKeys || !restBtn.visible) && !root.isHolding && !root.isBenchCovered
        anchors { left: actions.left; bottom: restBtn.visible ? pitch.bottom : actions.bottom; bottomMargin: restBtn.visible ? 8 : 18 }
        text: hasKeys ? (root.opensFootballer ? qsTr("Space picks him up") : qsTr("Enter picks him up")) : signs.tab === 0 || root.isTiring ? qsTr("Drag to swap men") : qsTr("Green: fit to the end")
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
        width: restBtn.width
        kind: root.picksBestNext ? "main" : "plain"
        enterKey: root.picksBestNext
        leads: root.improvesFirst
        rank: "small"
        text: "Best eleven"
        note: root.isBest ? (root.isAtHome ? qsTr("Each where he belongs") : qsTr("Already on the pitch")) : root.bestGain > 0 ? qsTr("Strength +%1").arg(root.bestGain) : qsTr("A little better")
    }
    Tabs {
        id: tabs
        visible: !root.isBenchCovered
        anchors { bottom: strips.top; bottomMargin: 8 }
        Tab { icon: "groups"; text: "Bench"; on: true }
        Tab { id: formationTab; icon: "grid_on" }
        Tab {
            id: tacticTab
            icon: "route"
            warns: root.fault || (root.mayHaveUnrest && note)
            note: root.fault === "clash" ? qsTr("Adds nothing in %1").arg(formationTab.text) : root.fault ? qsTr("Loses to theirs")
                : tabs.selected === 1 && root.clashes ? qsTr("Not in %1").arg(root.clashes) : root.mayHaveUnrest ? qsTr("Risk of unrest: %1%").arg(root.unrest) : ""
        }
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
        Page { id: leftBtn; label: bench.visible ? qsTr("Better men") : qsTr("Back") }
        Page { id: rightBtn; atEnd: true; label: bench.visible ? qsTr("More men") : qsTr("More") }
    }

    // Cards that move.
    FormationPlayer { id: other; visible: false }
    FormationPlayer { id: held; visible: false }
}
