import QtQuick
import Look

// One of the three best footballers of a club's season. The first one is larger, the others are beside him.
Item {
    id: root

    property alias odd: stripe.odd
    property alias own: stripe.own
    property bool first: false
    readonly property alias numberX: numText.x
    readonly property real space: parent ? parent.width : 652

    width: first ? space * 0.52 : space * 0.48; height: first ? 92 : 46

    Stripe { id: stripe; visible: !root.first || root.own; anchors.fill: parent }
    Picture { id: face; x: root.first ? 6 : 8; anchors.verticalCenter: parent.verticalCenter; width: root.first ? 80 : 38; height: width }
    Caption {
        id: nameText
        x: root.first ? 94 : 50; y: root.first ? 46 : 0
        width: root.first ? parent.width - x - 6 : numText.x - x - 4; height: root.first ? 40 : parent.height
        Squeeze.room: width
        rank: root.first ? "body" : "tiny"
        font.bold: root.first
        color: root.own ? Theme.own : Theme.text
    }
    Caption {
        id: numText
        anchors { right: parent.right; rightMargin: root.first ? 14 : 10 }
        height: root.first ? 50 : parent.height
        rank: root.first ? "title" : "body"
        font.bold: true
        color: root.first ? Theme.gold : Theme.text
    }
}
