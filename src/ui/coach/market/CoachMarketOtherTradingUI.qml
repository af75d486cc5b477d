import QtQuick
import Look

ListPanel {
    id: root

    title: "Deals of other clubs"
    bodyHeight: Math.max(list.count * 96 + 64, 560)

    Table {
        anchors.fill: parent
        head: MarketRow { id: head; heading: true; kind: "deals" }
        ListArea { id: list; anchors.fill: parent; spacing: 4 }
    }
    Empty { id: emptyText; icon: "sync_alt"; text: "The other clubs are keeping their men." }
}
