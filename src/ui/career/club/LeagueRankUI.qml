import QtQuick
import Look

ListPanel {
    id: root

    property string competition: "league" // or continental, world_cup, versus

    paged: competition === "league"
    explained: competition === "versus"
    accent: competition === "continental" ? Theme.continental : competition === "world_cup" ? Theme.worldCup
        : competition === "versus" ? Theme.versus : Theme.league

    tabs: Tabs {
        id: tabs
        Tab { text: "Table"; sound: "normal_btn_click" }
        Tab { text: "Goals"; sound: "normal_btn_click" }
        Tab { text: "Assists"; sound: "normal_btn_click" }
        Tab { text: "Tackles"; sound: "normal_btn_click" }
        Tab { text: "Keepers"; sound: "normal_btn_click" }
    }

    Item {
        id: clubRank
        anchors.fill: parent
        PlaceCard { id: standing }
        Table {
            anchors { fill: parent; topMargin: standing.height + 6; bottomMargin: legend.height + 4 }
            head: LeagueRow { heading: true }
            ListArea { id: clubRankList; anchors.fill: parent; spacing: 2 }
        }
        LeagueLegend { id: legend; anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom } }
    }
    Table {
        id: groupStage
        anchors.fill: parent
        head: LeagueRow { heading: true; countsGoals: true }
        ListArea { id: groups; anchors.fill: parent; spacing: 2 }
    }
    Item {
        id: eliminationStage
        anchors.fill: parent
        MatchMapComponent { id: matchMap; anchors.fill: parent }
    }
    Table {
        id: playerRank
        anchors.fill: parent
        head: RankingRow { id: playerTitle; heading: true }
        ListArea { id: playerRankList; anchors.fill: parent; spacing: 2 }
        Empty { id: emptyText; icon: "leaderboard"; text: "Nobody has made it onto this list yet" }
    }
}
