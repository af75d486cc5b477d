import QtQuick
import Look

// A match in one line: who plays whom, and the score or the time between them. `own` is the player's side. With a
// `winner` the name of the other side is dimmed. After a shoot-out, whose goals are part of the score, the winner's badge
// is marked, too.
Item {
    id: root

    property alias score: scoreText.text
    property bool played: true // a score, not a time
    property string own        // "home" or "away"
    property bool highlightsOwn: true // highlights the player's match; false where every match is the player's
    property string winner
    property string note       // below the score
    property bool shootout: false
    property bool isCup: false
    property real inset: isCup ? 18 : 8 // space before the home side's name, where a mark may stand
    property bool opens: false // a touch leads to the match itself
    property alias odd: stripe.odd
    property alias homeLed: homeIcon.led // a person leads this club, not the computer
    property alias awayLed: awayIcon.led

    readonly property real badge: Math.max(44, Math.min(height * 0.5, 52))

    width: parent ? parent.width : 640
    height: Theme.rowHeight(root, opens ? Theme.touch : 66)

    component Name: ClubName {
        rank: "small"
        property string side
        readonly property bool isOwn: root.own === side
        property real margin: 8
        width: (root.width - middle.width) / 2 - root.badge - 12 - margin; height: parent.height
        y: 3 // moves the letters to the middle, because they have more space above than below
        color: isOwn ? Theme.own : root.winner && root.winner !== side ? Theme.textSoft : Theme.text
        font.bold: isOwn
    }

    Stripe { id: stripe; anchors.fill: parent; own: root.own && root.highlightsOwn }
    Plate { visible: root.isCup; x: 4; y: 12; width: 6; height: parent.height - 24; radius: 3; color: Theme.continental }
    Name { id: homeName; margin: root.inset; x: margin; side: "home"; horizontalAlignment: Text.AlignRight }
    ClubBadge { id: homeIcon; won: root.shootout && root.winner === "home"; anchors { left: homeName.right; leftMargin: 8; verticalCenter: parent.verticalCenter } width: root.badge; height: width }
    Plate {
        id: middle
        readonly property bool isNoted: root.note || root.shootout
        anchors.centerIn: parent
        width: 100; height: isNoted ? 60 : 48; radius: 14
        color: root.played ? Theme.sunken : "transparent"

        component Note: Caption { y: 34; width: parent.width; height: 22; rank: "tiny"; horizontalAlignment: Text.AlignHCenter }
        Caption {
            id: scoreText
            spoken: homeName.text + " " + text + " " + awayName.text
            width: parent.width; height: parent.isNoted ? 38 : parent.height
            rank: root.played ? "strong" : "small"
            horizontalAlignment: Text.AlignHCenter
        }
        Note { visible: root.note && !root.shootout; text: root.note }
        Note {
            visible: root.shootout
            text: "penalties"
            spoken: root.winner ? text + ", " + qsTr("Won", "this match") + ": " + (root.winner === "home" ? homeName : awayName).text : text
        }
    }
    ClubBadge { id: awayIcon; won: root.shootout && root.winner === "away"; anchors { right: awayName.left; rightMargin: 8; verticalCenter: parent.verticalCenter } width: root.badge; height: width }
    Name { id: awayName; anchors { right: parent.right; rightMargin: margin } side: "away" }
    Touchable { id: btn; visible: root.opens; anchors.fill: parent; label: homeName.text + " " + scoreText.text + " " + awayName.text }
}
