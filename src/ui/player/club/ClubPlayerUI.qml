import QtQuick
import Look

ListPanel {
    title: "Squad"

    Fact { id: coachNameText; icon: "sports"; label: "Coach" }
    Table {
        anchors { fill: parent; topMargin: 60 }
        head: SquadRow { heading: true }
        ListArea { id: squad; anchors.fill: parent; spacing: 2 }
        Empty { id: emptyText; icon: "groups"; text: "Nobody here. The kit man has gone, too." }
    }
}
