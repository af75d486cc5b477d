import QtQuick
import Look

ResultSheet {
    id: root

    property string best // what the first places are worth
    property bool hasLosers: true

    Card {
        id: normalLeague
        anchors.fill: parent

        Table {
            anchors { fill: parent; margins: 8; bottomMargin: 36 }
            head: LeagueRow { heading: true }
            ListArea { id: table; anchors.fill: parent; spacing: 2 }
        }
        Row {
            anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 4 }
            spacing: 28

            component Meaning: Caption {
                property color dot
                height: 28; leftPadding: 20
                rank: "tiny"
                Plate { y: 9; width: 12; height: 12; radius: 6; color: parent.dot }
            }
            Meaning { visible: root.best === "cup"; dot: Theme.continental; text: "Continental cup" }
            Meaning { visible: root.best === "up"; dot: Theme.promoted; text: "Promoted" }
            Meaning { visible: root.hasLosers; dot: Theme.relegated; text: "Relegated" }
        }
    }
    Card {
        id: groupStage
        anchors.fill: parent
        Table {
            anchors { fill: parent; margins: 8 }
            head: LeagueRow { heading: true }
            ListArea { id: groups; anchors.fill: parent; spacing: 2 }
        }
    }
    Item {
        id: eliminationStage
        anchors.fill: parent
        MatchMapComponent { id: matchMap; anchors.fill: parent }
    }
}
