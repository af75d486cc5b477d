import QtQuick
import Look

ListPanel {
    title: "Offers"
    accent: Theme.good
    bodyHeight: Math.max(list.contentHeight, 420)

    ListArea { id: list; anchors.fill: parent; most: 1 } // the list is as high as its rows, not they as it
    Empty { id: emptyText; icon: "call"; text: "Nobody has called. Score a few, and they will." }
}
