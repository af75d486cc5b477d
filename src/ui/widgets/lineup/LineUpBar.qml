import QtQuick
import Look

// The two clubs of a match, with their strength or a note.
Item {
    id: root

    property string own             // "home" or "away"
    property bool isAlone: false    // there is no opponent yet
    property bool hasNotes: false   // notes are shown in place of the strength
    property int homeStrength: 0    // average of the eleven
    property int awayStrength: 0
    readonly property string host: homeIcon.picture
    readonly property real room: hasNotes ? 204 : scoreText.text ? 192 : 236 // for a name

    readonly property bool hasOneLine: !hasNotes && !homeStrength && !awayStrength

    width: parent ? parent.width : 680; height: hasNotes ? 124 : hasOneLine ? 88 : 104

    component Name: ClubName {
        property string note
        y: root.hasOneLine ? 0 : !root.hasNotes ? 7 : note ? 6 : 0
        width: root.room; height: root.hasOneLine || (root.hasNotes && !note) ? root.height : 58
        rank: "small"
        font.bold: true
        color: Theme.text
    }
    component Note: Caption { visible: root.hasNotes; y: 68; width: root.room + 10; height: 50; rank: "tiny"; fontSizeMode: Text.FixedSize; lineHeight: 0.8; verticalAlignment: Text.AlignTop }
    component Strength: Row {
        property int value
        property bool isBetter
        visible: !root.hasNotes && value > 0
        y: 62
        spacing: 6
        Caption { height: 40; rank: "small"; text: "Strength" }
        Caption { height: 40; rank: "strong"; text: parent.value; color: parent.isBetter ? Theme.good : Theme.text }
    }

    Card { anchors.fill: parent }
    Picture { id: homeIcon; x: 12; anchors.verticalCenter: parent.verticalCenter; width: 72; height: 72 }
    Name { id: homeName; note: homeNote.text; x: 92; width: root.isAlone ? 460 : root.room; color: root.own === "home" ? Theme.own : Theme.text }
    Note { id: homeNote; x: 92 }
    Strength { x: 92; value: root.homeStrength; isBetter: value > root.awayStrength }

    Picture { id: awayIcon; x: parent.width - 84; anchors.verticalCenter: parent.verticalCenter; width: 72; height: 72 }
    Name { id: awayName; note: awayNote.text; x: parent.width - 92 - width; color: root.own === "away" ? Theme.own : Theme.text; horizontalAlignment: Text.AlignRight }
    Note { id: awayNote; x: parent.width - 92 - width; horizontalAlignment: Text.AlignRight }
    Strength { x: parent.width - 92 - width; value: root.awayStrength; isBetter: value > root.homeStrength }

    Caption { id: scoreText; anchors.centerIn: parent; width: 88; height: 80; rank: "title"; horizontalAlignment: Text.AlignHCenter }

    Touchable {
        id: opponentBtn
        ring: false
        visible: !root.isAlone
        label: "The opponent"
        x: root.own === "home" ? parent.width / 2 : 0
        width: parent.width / 2; height: parent.height
        Plate { // the focus edge, beside the score
            readonly property int beside: scoreText.text ? 56 : 4
            anchors { fill: parent; margins: 4; leftMargin: root.own === "home" ? beside : 4; rightMargin: root.own === "home" ? 4 : beside }
            visible: opponentBtn.activeFocus
            radius: Theme.round; color: "transparent"; edge: 2; edgeColor: Theme.text
        }
        Icon {
            x: root.own === "home" ? parent.width - width - 8 : 8; y: 6
            name: "info"; size: 26; color: Theme.gold
            // Fills the hole that the icon has in place of a letter.
            Plate { z: -1; anchors { fill: parent; margins: 4 } radius: height / 2; color: Theme.ink }
        }
    }
}
