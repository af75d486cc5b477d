pragma Singleton
import QtQuick

// All measures, colours and letters of the game. A new one goes here, never into a screen.
QtObject {
    // Surfaces, from the back to the front: the evening behind everything, panels on it, what lies on panels.
    readonly property color night: Shared.nightBlue
    readonly property color panel: "#182B4C"
    readonly property color panelLight: "#20385F"
    readonly property color raised: "#2A4674"
    readonly property color edge: "#3E5F94"
    readonly property color sunken: "#0B1526"

    // Letters on them.
    readonly property color text: Shared.floodlight
    readonly property color textSoft: "#A9BDDA"
    readonly property color textFaint: "#6F86A8"
    readonly property color ink: Shared.ink

    // What things mean.
    readonly property color gold: Shared.trophyGold
    readonly property color good: Shared.good
    readonly property color fair: Shared.fair
    readonly property color poor: Shared.poor
    readonly property color own: "#5DF08C" // the player's own club, name, country
    readonly property color lacking: "#C0150C" // a price that he cannot pay, on a button
    readonly property color lackingOnBlue: "#FF9C91" // the same on a plain one, where red would drown
    readonly property color promoted: "#1FEDFF"
    readonly property color relegated: "#F13438"

    // One accent a competition.
    readonly property color league: Shared.league
    readonly property color continental: Shared.continentalCup
    readonly property color worldCup: Shared.worldCup
    readonly property color versus: Shared.versus

    // Faces of buttons, the edge that they are pressed down to, and what is written on them.
    readonly property var buttons: ({
        main: { top: Qt.lighter(gold, 1.18), bottom: gold, lip: Qt.darker(gold, 1.55), letters: "#4A2A00" },
        good: { top: Qt.lighter(good, 1.15), bottom: good, lip: Qt.darker(good, 1.7), letters: "#04280F" },
        plain: { top: Qt.lighter(raised, 1.35), bottom: Qt.lighter(raised, 1.1), lip: sunken, letters: text },
        danger: { top: Qt.lighter(poor, 1.1), bottom: poor, lip: Qt.darker(poor, 1.8), letters: "#FFFFFF" },
        off: { top: "#33435C", bottom: "#2C3A51", lip: "#172131", letters: textFaint }
    })

    // A colour sunk into the panels by a part; light letters can be read on it.
    function deep(color, part) {
        return Qt.rgba(color.r + (panel.r - color.r) * part, color.g + (panel.g - color.g) * part, color.b + (panel.b - color.b) * part, 1)
    }

    // Letters are this high.
    readonly property int least: 14 // only what is tiny already, and too long in another language
    readonly property int tiny: 19
    readonly property int small: 22
    readonly property int body: 26
    readonly property int strong: 30
    readonly property int title: 38
    readonly property int huge: 72

    readonly property string letters: "Noto Sans"
    readonly property string titles: "Noto Sans Display"

    // Distances.
    readonly property int margin: 28 // from the edge of the canvas
    readonly property int gap: 16    // between things
    readonly property int inner: 24  // within a card
    readonly property int round: 20  // corners
    readonly property int touch: 88  // nothing that is touched is lower

    // How high a row is in its list: one that is not filled leaves each row more room.
    function rowHeight(row, least) {
        let list = row.parent ? row.parent.parent : null
        return Math.floor(least * (list && list.stretch || 1))
    }

    // What stands in a row, without what only makes others.
    function cells(row) {
        return Array.from(row.visibleChildren).filter(child => !(child instanceof Repeater))
    }

    // Pictures are painted as sharp as the window shows them.
    readonly property real pixels: Shared.pixels
}
