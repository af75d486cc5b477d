import QtQuick
import Look

ListPanel {
    ListArea { id: list; anchors.fill: parent; spacing: 2 }
    Empty { id: emptyText; icon: "event"; text: "The fixtures have not been drawn yet" }
}
