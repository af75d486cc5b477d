import QtQuick
import Look

ListPanel {
    id: root

    title: "Offers"
    accent: Theme.good
    bodyHeight: 720

    // A list learns how high it is while it grows: asked at once, it would answer itself.
    Binding { target: root; property: "bodyHeight"; value: Math.max(list.contentHeight, 420); delayed: true }

    ListArea { id: list; anchors.fill: parent; most: 1 } // the list is as high as its rows, not they as it
    Empty { id: emptyText; icon: "call"; text: "Nobody has called. Score a few, and they will." }
}
