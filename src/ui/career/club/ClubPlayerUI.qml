import QtQuick
import Look

ListPanel {
    id: root

    property bool condition: false // shows every footballer's condition; only a coach needs it

    title: "Squad"

    property string coachFace
    property string side

    Card {
        id: coach
        width: parent.width; height: 120
        lit: true

        Colours { atStart: true; width: 150; side: root.side }
        Picture {
            x: 4; anchors.bottom: parent.bottom
            width: 116; height: width
            picture: root.coachFace.replace("/CoachFace/", "/Speaker/").replace("/Face/", "/Bust/")
        }
        Column {
            x: 172; anchors.verticalCenter: parent.verticalCenter
            width: parent.width - x - 104
            Caption { height: 32; rank: "small"; text: "Coach" }
            Caption { id: coachNameText; width: parent.width; Squeeze.room: width; height: 44; rank: "strong" }
        }
        Picture { anchors { right: parent.right; rightMargin: 18; verticalCenter: parent.verticalCenter } width: 80; height: 80; picture: root.side }
    }
    Table {
        anchors { fill: parent; topMargin: coach.height + 10 }
        head: SquadRow { heading: true; condition: root.condition }
        ListArea { id: squad; anchors.fill: parent; spacing: 2 }
        Empty { id: emptyText; icon: "groups"; text: "Nobody here. The kit man has gone, too." }
    }
}
