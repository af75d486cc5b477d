import QtQuick
import Look

// A match in one line: who plays whom, and the score or the time between them. `own` is the side that is the player's.
Item {
    id: root

    property alias score: scoreText.text
    property bool played: true // a score, not a time
    property string own // "home" or "away"
    property alias odd: stripe.odd

    width: parent ? parent.width : 640
    height: 72

    component Name: Caption {
        property bool isOwn
        width: (root.width - middle.width) / 2 - 84; height: parent.height
        color: isOwn ? Theme.own : Theme.text
        font.bold: isOwn
    }

    Stripe { id: stripe; anchors.fill: parent; own: root.own }
    Name { id: homeName; x: 16; isOwn: root.own === "home"; horizontalAlignment: Text.AlignRight }
    Picture { id: homeIcon; anchors { left: homeName.right; leftMargin: 10; verticalCenter: parent.verticalCenter } width: 48; height: 48 }
    Plate {
        id: middle
        anchors.centerIn: parent
        width: 116; height: 48; radius: 14
        color: root.played ? Theme.sunken : "transparent"
        Caption {
            id: scoreText
            anchors.fill: parent
            rank: root.played ? "strong" : "small"
            horizontalAlignment: Text.AlignHCenter
        }
    }
    Picture { id: awayIcon; anchors { right: awayName.left; rightMargin: 10; verticalCenter: parent.verticalCenter } width: 48; height: 48 }
    Name { id: awayName; anchors { right: parent.right; rightMargin: 16 } isOwn: root.own === "away" }
}
