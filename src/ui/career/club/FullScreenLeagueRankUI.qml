import QtQuick
import Look

ResultSheet {
    Card {
        id: normalLeague
        anchors.fill: parent

        Table {
            anchors { fill: parent; margins: 8; bottomMargin: 36 }
            head: LeagueRow { heading: true }
            ListArea { id: table; anchors.fill: parent; spacing: 2 }
        }
        LeagueLegend { id: legend; anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 4 } }
    }
    Card {
        id: groupStage
        anchors.fill: parent
        Table {
            anchors { fill: parent; margins: 8 }
            head: LeagueRow { heading: true; countsGoals: true }
            ListArea { id: groups; anchors.fill: parent; spacing: 2 }
        }
    }
    Item {
        id: eliminationStage
        anchors.fill: parent
        MatchMapComponent { id: matchMap; anchors.fill: parent }
    }
}
