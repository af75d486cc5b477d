import QtQuick
import Look

ListPanel {
    title: "Offers"
    accent: Theme.good

    ListArea { id: list; anchors.fill: parent }
    Empty { id: emptyText; icon: "call"; text: "Nobody has called. Score a few, and they will." }
}
