import QtQuick
import Look

ListPanel {
    id: root

    property string nationTeamTxt
    property int board: 0
    property bool hasPlaces: false // the ranking of the footballer's country shows places instead of titles
    readonly property bool showsPlaces: board === 1 && hasPlaces
    readonly property string cup: "Sprites/HonorIcon/" + (board === 2 ? 102 : 201)

    title: "Rankings"
    accent: Theme.worldCup

    tabs: Tabs {
        id: tabs
        Tab { text: "World Cup" }
        Tab { text: root.nationTeamTxt; wraps: true }
        Tab { text: "Continental Cup" }
    }

    Table {
        anchors { fill: parent; bottomMargin: foot.height + Theme.gap }
        head: RankingListItem { heading: true; showsFlag: root.board === 0; hasPlaces: root.showsPlaces }
        ListArea { id: list; anchors.fill: parent }
        Empty { id: waiting; icon: "hourglass_top"; text: "Counting everybody’s goals" }
        Empty { id: nobodyYet; picture: root.cup; text: "Nobody has left a mark here yet. The top is free." }
        Empty { id: noAnswer; picture: root.cup; text: "This ranking does not answer at the moment. Open it again in a while." }
    }
    Column {
        id: foot
        anchors.bottom: parent.bottom
        width: parent.width
        spacing: 6
        Rectangle { width: parent.width; height: 2; color: Theme.edge }
        RankingListItem { visible: list.count === 0; heading: true; showsFlag: root.board === 0; hasPlaces: root.showsPlaces }
        RankingListItem { id: myRankItem }
        Row {
            anchors.horizontalCenter: parent.horizontalCenter
            spacing: 8
            Caption { rank: "tiny"; text: "Counted again at"; color: Theme.textSoft }
            Caption { id: nextRefreshTime; rank: "tiny"; color: Theme.textSoft }
        }
    }
}
