import QtQuick
import Look

// A footballer of the squad with what he has done in a season. A touch opens his card.
Touchable {
    id: root

    property bool heading: false
    property bool odd: false

    component Count: Cell {
        property string icon // in place of its title

        width: 46
        text: ""
        Accessible.name: isHead ? title : title + ": " + text
        Icon { visible: parent.isHead; anchors.centerIn: parent; name: parent.icon; size: 30; color: Theme.textSoft }
    }

    width: parent ? parent.width : 640
    height: heading ? 40 : 88
    interactable: !heading

    TableRow {
        anchors.fill: parent
        heading: root.heading
        odd: root.odd
        spacing: 5

        Face { id: face }
        NameCell { id: nameText; title: "Footballer" }
        Count { id: playingCountText; title: "Matches"; icon: "event_available" }
        Count { id: goalText; title: "Goals"; icon: "sports_soccer"; font.bold: true }
        Count { id: assistText; title: "Assists"; icon: "switch_access_shortcut" }
        Count { id: stealText; title: "Tackles"; icon: "shield" }
        Count { id: zeroKeeperText; title: "Clean sheets"; icon: "front_hand" }
    }
}
