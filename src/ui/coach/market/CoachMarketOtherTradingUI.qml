import QtQuick
import Look

ListPanel {
    title: "Deals of other clubs"

    Table {
        anchors.fill: parent
        head: MarketRow { id: head; heading: true; kind: "deals" }
        ListArea { id: list; anchors.fill: parent; spacing: 4 }
    }
    Empty { id: emptyText; icon: "sync_alt"; text: "The other clubs are keeping their men." }
}
