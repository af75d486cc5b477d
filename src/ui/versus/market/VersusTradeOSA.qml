import QtQuick
import Look

// A footballer at an auction: who leads, what the next bid costs, how long it takes.
Touchable {
    id: root

    property bool heading: false
    property bool odd: false
    property bool own: false // the player leads
    property bool outbid: false // he led before
    property bool lacking: false // the next bid costs more than he has
    property bool late: false

    width: parent ? parent.width : 640
    height: heading ? 40 : Theme.rowHeight(root, 88)
    interactable: !heading

    TableRow {
        id: stripe
        anchors.fill: parent
        heading: root.heading
        odd: root.odd
        own: root.own
        mark: root.outbid ? Theme.poor : "transparent"
        spacing: 8

        Face { id: face }
        NameCell { id: nameText; title: "Footballer" }
        Item {
            readonly property TableRow line: stripe
            readonly property string title: scoreText.title
            width: 46; height: parent ? parent.height : 88
            Cell { id: scoreText; title: "Strength"; x: isHead ? -22 : 0; width: parent.width - 2 * x; rank: "strong" } // its head needs more room
        }
        Picture { id: clubIcon; width: 42; height: 42; anchors.verticalCenter: parent.verticalCenter }
        Item {
            readonly property TableRow line: stripe
            readonly property string title: priceText.title
            width: 100; height: parent ? parent.height : 88

            Cell {
                id: priceText
                title: "Next bid"
                readonly property bool isNoted: nowText.visible || outbidText.visible
                y: isNoted ? 12 : 0
                width: parent.width; height: parent.height - (isNoted ? 38 : 0)
                rank: "strong"
                color: isHead ? Theme.textSoft : root.own ? Theme.own : root.lacking ? Theme.poor : Theme.fair
            }
            Caption {
                id: nowText
                property string bid
                visible: text && !root.heading && !root.outbid
                x: -8; y: parent.height - 38; width: parent.width + 16; Squeeze.room: width; height: 26
                text: root.own ? qsTr("Your bid") : bid ? qsTr("now %1").arg(bid) : ""
                rank: "tiny"
                horizontalAlignment: Text.AlignHCenter
            }
            Caption {
                id: outbidText
                visible: text && !root.heading
                y: parent.height - 38; width: parent.width; height: 26
                rank: "tiny"
                color: Theme.poor
                font.bold: true
                text: root.outbid ? qsTr("Outbid") : "" // it is read out with the row
                horizontalAlignment: Text.AlignHCenter
            }
        }
        Cell { id: endTimeText; title: qsTr("Left", "time that remains"); width: 76; font.bold: root.late; color: isHead ? Theme.textSoft : root.late ? Theme.fair : Theme.text }
    }
}
