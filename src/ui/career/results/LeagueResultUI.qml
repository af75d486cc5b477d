import QtQuick
import Look

ResultSheet {
    Card {
        anchors.fill: parent
        ListArea { id: fixtures; anchors { fill: parent; margins: 8 } }
        Empty { id: emptyText; text: "Nobody else has played" }
    }
}
