import QtQuick
import Look

ListPanel {
    title: "Who may go?"
    accent: Theme.gold

    Table {
        anchors.fill: parent
        head: MarketRow { id: head; heading: true; kind: "squad" }
        ListArea { id: list; anchors.fill: parent; spacing: 4 }
    }
}
