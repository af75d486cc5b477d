import QtQuick
import Look

// One of the best of a club's season, in a narrow column.
Item {
    id: root

    property alias odd: stripe.odd
    property alias own: stripe.own

    width: parent ? parent.width : 200; height: 80

    Stripe { id: stripe; anchors.fill: parent }
    Paragraph {
        id: nameText
        x: 10; width: parent.width - 66; height: parent.height
        rank: "small"
        lineHeight: 0.95
        color: root.own ? Theme.own : Theme.text
        horizontalAlignment: Text.AlignLeft
    }
    Caption { id: numText; anchors { right: parent.right; rightMargin: 10 } width: 44; height: parent.height; rank: "strong"; horizontalAlignment: Text.AlignRight }
}
