import QtQuick
import Look

ResultSheet {
    id: root

    property bool hasPlace: false // the player's side is in one of the tables

    Accessible.name: [title, hasPlace && standing.rank].filter(part => part).join(", ")
    titleMargin: hasPlace ? 168 : Theme.margin
    titleEndMargin: hasPlace ? Math.max(titleMargin, width - standing.x - standing.rankX + 8) : titleMargin
    titleDrop: hasPlace ? 12 : 0
    air: PlaceCard { id: standing; visible: root.hasPlace; named: false; x: Theme.margin; y: 16; width: parent.width - 2 * x }

    Card {
        id: normalLeague
        anchors.fill: parent

        Table {
            anchors { fill: parent; margins: 8; bottomMargin: legend.height + 12 }
            head: LeagueRow { heading: true }
            ListArea { id: table; anchors.fill: parent; spacing: 2 }
        }
        LeagueLegend { id: legend; anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 8 } }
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
        MatchMapComponent { id: matchMap; page: root; anchors.fill: parent }
    }
}
