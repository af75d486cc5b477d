import QtQuick
import Look

ResultSheet {
    OwnMatch { id: ownMatch }
    Card {
        anchors { left: parent.left; right: parent.right; top: ownMatch.bottom; topMargin: ownMatch.visible ? 10 : 0; bottom: parent.bottom }
        ListArea { id: fixtures; anchors { fill: parent; margins: 8 } spacing: 2; most: 2 }
        Empty { id: emptyText; text: "Nobody else has played" }
    }
}
