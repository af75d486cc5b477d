import QtQuick
import Look

// One of the best of a club's season, in a narrow column. The first one is seen.
Item {
    id: root

    property alias odd: stripe.odd
    property alias own: stripe.own
    property bool first: false

    width: parent ? parent.width : 200; height: first ? 146 : 58

    Stripe { id: stripe; anchors.fill: parent }
    Picture { id: face; visible: root.first; x: 8; y: 6; width: 80; height: 80 }
    Paragraph {
        id: nameText
        x: 10; width: parent.width - (root.first ? 16 : 56); height: 56
        anchors.bottom: parent.bottom
        rank: "tiny"
        lineHeight: 0.9
        maximumLineCount: 2
        elide: Text.ElideRight
        color: root.own ? Theme.own : Theme.text
        horizontalAlignment: Text.AlignLeft
    }
    Caption {
        id: numText
        anchors { right: parent.right; rightMargin: 12 }
        height: root.first ? 88 : parent.height
        rank: root.first ? "title" : "strong"
        color: root.first ? Theme.gold : Theme.text
        horizontalAlignment: Text.AlignRight
    }
}
