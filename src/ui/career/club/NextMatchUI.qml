import QtQuick
import Look

ListPanel {
    paged: true

    OwnMatch { id: ownMatch }
    ListArea { id: list; anchors { fill: parent; topMargin: ownMatch.height } spacing: 2 }
    Empty { id: emptyText; icon: "event"; text: "The fixtures have not been drawn yet" }
}
