import QtQuick
import Look

ListPanel {
    title: "Sell footballers"
    accent: Theme.gold

    Table {
        anchors.fill: parent
        head: MarketRow { id: head; heading: true; kind: "squad" }
        ListArea { id: list; anchors.fill: parent; spacing: 4 }
    }
}
