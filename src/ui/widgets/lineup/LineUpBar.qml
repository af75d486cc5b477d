import QtQuick
import Look

// The two clubs of a match, and notes about them.
Item {
    id: root

    property string own             // "home" or "away"
    property bool isAlone: false    // there is no opponent yet
    property bool hasNotes: false
    readonly property string host: homeIcon.picture
    readonly property real room: hasNotes ? 204 : scoreText.text ? 192 : 236 // for a name

    width: parent ? parent.width : 680; height: hasNotes ? 124 : 88

    component Name: ClubName {
        property string note
        y: root.hasNotes && note ? 6 : 0
        width: root.room; height: root.hasNotes && note ? 58 : root.height
        rank: "small"
        font.bold: true
        color: Theme.text
    }
    component Note: Caption { visible: root.hasNotes; y: 68; width: root.room + 10; height: 50; rank: "tiny"; fontSizeMode: Text.FixedSize; lineHeight: 0.8; verticalAlignment: Text.AlignTop }

    Card { anchors.fill: parent }
    Picture { id: homeIcon; x: 12; anchors.verticalCenter: parent.verticalCenter; width: 72; height: 72 }
    Name { id: homeName; note: homeNote.text; x: 92; width: root.isAlone ? 460 : root.room; color: root.own === "home" ? Theme.own : Theme.text }
    Note { id: homeNote; x: 92 }

    Picture { id: awayIcon; x: parent.width - 84; anchors.verticalCenter: parent.verticalCenter; width: 72; height: 72 }
    Name { id: awayName; note: awayNote.text; x: parent.width - 92 - width; color: root.own === "away" ? Theme.own : Theme.text; horizontalAlignment: Text.AlignRight }
    Note { id: awayNote; x: parent.width - 92 - width; horizontalAlignment: Text.AlignRight }

    Caption { id: scoreText; anchors.centerIn: parent; width: root.hasNotes ? 88 : 104; height: 80; rank: "title"; fontSizeMode: Text.Fit; lineHeight: 0.9; horizontalAlignment: Text.AlignHCenter }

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
