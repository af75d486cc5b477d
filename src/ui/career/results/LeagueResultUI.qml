import QtQuick
import Look

ResultSheet {
    OwnMatch { id: ownMatch }
    ListCard {
        list: fixtures
        anchors { left: parent.left; right: parent.right; top: ownMatch.bottom; topMargin: ownMatch.visible ? 10 : 0; bottom: parent.bottom }
        ListArea { id: fixtures; anchors.fill: parent; spacing: 2; most: 1.34 }
        Empty { id: emptyText; text: "Nobody else has played" }
    }
}
