import QtQuick
import Look

ListPanel {
    title: "Offers"
    accent: Theme.good
    bodyHeight: Math.max(list.count * 240, 420)

    ListArea { id: list; anchors.fill: parent; most: 1 }
    Empty { id: emptyText; icon: "call"; text: "Nobody is calling this week" }
}
