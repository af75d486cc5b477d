import QtQuick
import Look

ListPanel {
    title: "Deals of other clubs"

    Table {
        anchors.fill: parent
        head: MarketRow { heading: true }
        ListArea { id: list; anchors.fill: parent; spacing: 4 }
    }
    Empty { id: emptyText; icon: "sync_alt"; text: "The other clubs keep who they have." }
}
