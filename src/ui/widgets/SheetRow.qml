import QtQuick
import Look

// Two footballers of a match side by side. A line separates the starters from the substitutes.
Item {
    id: root

    property bool isBench: false
    property alias odd: stripe.odd

    width: parent ? parent.width : 664
    height: Theme.rowHeight(root, 44)

    Stripe { id: stripe; anchors.fill: parent; radius: 8 }
    Rectangle { visible: root.isBench; y: -1; width: parent.width; height: 2; color: Theme.gold; opacity: 0.6 }
    PlayerItem { id: home; width: parent.width / 2 }
    PlayerItem { id: away; x: parent.width / 2; width: parent.width / 2; mirrored: true }
}
