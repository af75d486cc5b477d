pragma Singleton
import QtQuick

// All measures, colours and letters of the game. A new one goes here, never into a screen.
QtObject {
    // Surfaces, from the back to the front: the night behind everything, panels on it, things on panels.
    readonly property color night: Shared.nightBlue
    readonly property color panel: "#15243F"
    readonly property color panelLight: "#1B3054"
    readonly property color raised: "#2A4674"
    readonly property color rim: "#24395E" // of cards that are not lit
    readonly property color edge: "#365586"
    readonly property color sunken: "#0B1526"

    // Letters on these surfaces. All can be read on the lighter stripe of a table too:
    // tests/ui/LegibleTest measures it.
    readonly property color text: Shared.floodlight
    readonly property color textSoft: "#B6C8E4"
    readonly property color textFaint: "#9BB0D0"
    readonly property color ink: Shared.ink

    // Colours with a meaning.
    readonly property color gold: Shared.trophyGold
    readonly property color good: Shared.goodWords
    readonly property color fair: "#FFB84A"
    readonly property color poor: "#FF8A80"
    readonly property color low: "#F0524A" // `poor` as the colour of a bar
    readonly property color alarm: "#C9332C" // a background for light letters
    readonly property color own: "#5DF08C" // the player's own club, name, country
    readonly property color lacking: "#980D06" // a price that the player cannot pay, on a button
    readonly property color lackingOnBlue: "#FFC1B8" // the same on blue, where red is hard to read
    readonly property color promoted: "#1FEDFF"
    readonly property color relegated: "#FF5A5E"

    // The colour of each competition.
    readonly property color league: "#5B9BF5"
    readonly property color continental: "#A284F2"
    readonly property color worldCup: "#2FBFA4"
    readonly property color versus: "#FF8A55"

    readonly property color diamond: worldCup // as on buttons with a price in diamonds

    // Faces of buttons, the edge that they are pressed down to, and what is written on them.
    readonly property var buttons: ({
        main: { top: Qt.lighter(gold, 1.18), bottom: gold, lip: Qt.darker(gold, 1.55), letters: "#4A2A00" },
        good: { top: good, bottom: Qt.darker(good, 1.15), lip: Qt.darker(good, 2), letters: "#04280F" },
        plain: { top: Qt.lighter(raised, 1.2), bottom: raised, lip: sunken, letters: text },
        danger: { top: alarm, bottom: Qt.darker(alarm, 1.15), lip: Qt.darker(alarm, 2), letters: "#FFFFFF" },
        off: { top: "#33435C", bottom: "#2C3A51", lip: "#172131", letters: textFaint }
    })

    // Mixes a colour with that of the panels, so that light letters can be read on it. `part` is the panels' share.
    function deep(color, part) {
        return Qt.rgba(color.r + (panel.r - color.r) * part, color.g + (panel.g - color.g) * part, color.b + (panel.b - color.b) * part, 1)
    }

    // Sizes of letters.
    readonly property int least: 15 // only for texts that are too long
    readonly property int tiny: 22
    readonly property int small: 23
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
    readonly property int bar: 124   // the height of the bar below the pages
    function sumWidth() { return /^(C|en)/.test(Qt.locale().name) ? 82 : /^de/.test(Qt.locale().name) ? 120 : 112 } // "78.7M", "78,7 Mio."

    // The height of a row in its list, at least `least`. Rows are higher when a few of them leave the list half empty,
    // or so that a long list ends with a whole row.
    function rowHeight(row, least) {
        let list = row.parent ? row.parent.parent : null
        let height = least * (list && list.stretch || 1)
        return list && list.isLong ? height : Math.floor(height)
    }

    // One of several wordings for a text that is read often; `turn` chooses it.
    function oneOf(wordings, turn) { return wordings ? qsTr(wordings[turn % wordings.length]) : "" }

    // Gives a name a large first letter, so that it can be a heading: "Small potion".
    function heading(name) { return name.charAt(0).toLocaleUpperCase() + name.slice(1) }

    // The visible items in a row, without its Repeaters.
    function cells(row) {
        return Array.from(row.visibleChildren).filter(child => !(child instanceof Repeater))
    }

    // The window's pixels for one unit of the canvas. Pictures are painted with as many, so that they are sharp.
    readonly property real pixels: Shared.pixels

    // How far the window reaches beyond the canvas at each side. Backdrops and whatever covers them go that far.
    readonly property real side: Shared.side
}
