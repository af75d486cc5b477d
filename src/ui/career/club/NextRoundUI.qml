import QtQuick
import Look

ListPanel {
    OwnMatch { id: ownMatch }
    ListArea { id: list; anchors { fill: parent; topMargin: ownMatch.visible ? ownMatch.height + 10 : 0 } spacing: 2; most: 2 }
    Empty { id: emptyText; icon: "event"; text: "The fixtures have not been drawn yet" }
}
