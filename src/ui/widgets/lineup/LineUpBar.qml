import QtQuick
import Look

// Two sides and what is known of both.
Item {
    id: root

    property string own             // "home" or "away"
    property bool isAlone: false    // nobody waits for them
    property bool hasNotes: false   // in place of their strength
    property int homeStrength: 0    // of a man, on average
    property int awayStrength: 0
    readonly property string host: homeIcon.picture
    readonly property real room: hasNotes || scoreText.text ? 192 : 236 // for a name

    width: parent ? parent.width : 680; height: 104

    component Name: ClubName {
        property string note
        readonly property bool isAbove: root.hasNotes && note // in one line, as two may follow
        y: root.hasNotes ? 0 : 7
        width: root.room; height: isAbove ? 50 : root.hasNotes ? 98 : 58
        rank: "small"
        font.bold: true
        color: Theme.text
        maximumLineCount: isAbove ? 1 : 2
        fontSizeMode: isAbove ? Text.HorizontalFit : Text.FixedSize
    }
    component Note: Caption { visible: root.hasNotes; y: 50; width: 192; height: 50; rank: "tiny"; fontSizeMode: Text.FixedSize; lineHeight: 0.8; verticalAlignment: Text.AlignTop }
    component Strength: Row {
        property int value
        property bool isBetter
        visible: !root.hasNotes && value > 0
        y: 62
        spacing: 8
        Caption { height: 40; rank: "small"; text: "Strength" }
        Caption { height: 40; rank: "strong"; text: parent.value; color: parent.isBetter ? Theme.good : Theme.text }
    }

    Card { anchors.fill: parent }
    Picture { id: homeIcon; x: 12; y: 16; width: 72; height: 72 }
    Name { id: homeName; note: homeNote.text; x: 94; width: root.isAlone ? 460 : root.room; color: root.own === "home" ? Theme.own : Theme.text }
    Note { id: homeNote; x: 94 }
    Strength { x: 94; value: root.homeStrength; isBetter: value > root.awayStrength }

    Picture { id: awayIcon; x: parent.width - 84; y: 16; width: 72; height: 72 }
    Name { id: awayName; note: awayNote.text; x: parent.width - 94 - width; color: root.own === "away" ? Theme.own : Theme.text; horizontalAlignment: Text.AlignRight }
    Note { id: awayNote; x: parent.width - 94 - width; horizontalAlignment: Text.AlignRight }
    Strength { x: parent.width - 94 - width; value: root.awayStrength; isBetter: value > root.homeStrength }

    Caption { id: scoreText; anchors.centerIn: parent; width: 104; height: 80; rank: "title"; horizontalAlignment: Text.AlignHCenter }

    Touchable {
        id: opponentBtn
        ring: false
        visible: !root.isAlone
        label: "The opponent"
        x: root.own === "home" ? parent.width / 2 : 0
        width: parent.width / 2; height: parent.height
        Plate { // beside the score
            readonly property int beside: scoreText.text ? 56 : 4
            anchors { fill: parent; margins: 4; leftMargin: root.own === "home" ? beside : 4; rightMargin: root.own === "home" ? 4 : beside }
            visible: opponentBtn.activeFocus
            radius: Theme.round; color: "transparent"; edge: 2; edgeColor: Theme.text
        }
        Icon {
            x: root.own === "home" ? parent.width - width - 8 : 8; y: 6
            name: "info"; size: 26; color: Theme.gold
            Plate { z: -1; anchors { fill: parent; margins: 4 } radius: height / 2; color: Theme.ink } // the letter is a hole
        }
    }
}
