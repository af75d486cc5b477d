import QtQuick
import Look

ListPanel {
    title: "Achievements"
    accent: Theme.gold

    tabs: Column {
        width: parent.width
        spacing: 10
        Tabs {
            id: tabToggles
            Tab { id: footballerTab; text: "Footballer"; sound: "glory_switch" }
            Tab { id: coachTab; text: "Coach"; sound: "glory_switch" }
            Tab { id: bothTab; text: "Both careers"; sound: "glory_switch" }
        }
        Fact { id: pointText; icon: "stars"; label: qsTr("Points", "of achievements"); color: Theme.gold }
    }
    ListArea { id: list; anchors { fill: parent; bottomMargin: platform.visible ? 104 : 0 } }
    EvenRow {
        id: platform
        anchors.bottom: parent.bottom
        width: parent.width
        spacing: Theme.gap
        ActionButton { id: achievementBtn; kind: "plain"; icon: "emoji_events"; text: "In the store" }
        ActionButton { id: leaderBoardBtn; kind: "plain"; icon: "leaderboard"; text: "Ranking" }
    }
}
