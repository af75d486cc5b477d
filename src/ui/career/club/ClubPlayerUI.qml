import QtQuick
import Look

ListPanel {
    id: root

    property bool condition: false // of each man, for whoever leads them

    title: "Squad"

    Fact { id: coachNameText; icon: "sports"; label: "Coach" }
    Table {
        anchors { fill: parent; topMargin: 60 }
        head: SquadRow { heading: true; condition: root.condition }
        ListArea { id: squad; anchors.fill: parent; spacing: 2 }
        Empty { id: emptyText; icon: "groups"; text: "Nobody here. The kit man has gone, too." }
    }
}
