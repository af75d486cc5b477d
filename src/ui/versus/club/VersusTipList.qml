import QtQuick
import Look

ListPanel {
    bodyHeight: rows.contentHeight || 320
    title: "Played most"
    accent: Theme.versus

    ListArea { id: rows; anchors.fill: parent; spacing: 2 }
    Empty { id: emptyText; icon: "content_paste"; text: "Nothing has been tried yet" }
}
