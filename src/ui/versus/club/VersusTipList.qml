import QtQuick
import Look

ListPanel {
    id: root

    title: "Tactics"
    accent: Theme.versus
    bodyHeight: 320

    Binding { target: root; property: "bodyHeight"; value: rows.contentHeight || 320; delayed: true }

    ListArea { id: rows; anchors.fill: parent; spacing: 2; most: 1 }
    Empty { id: emptyText; icon: "content_paste"; text: "Nothing has been tried yet" }
}
