import QtQuick
import Look

ListPanel {
    title: "Squad"
    accent: Theme.versus
    tabs: Tabs {
        id: tabs
        Tab { text: "Condition"; sound: "normal_btn_click" }
        Tab { text: "Season"; sound: "normal_btn_click" }
    }

    Table {
        visible: tabs.selected === 0
        anchors.fill: parent
        head: VersusClubPlayerOSA { heading: true }
        ListArea { id: players; anchors.fill: parent; spacing: 2 }
    }
    Table {
        visible: tabs.selected === 1
        anchors.fill: parent
        head: VersusClubDataOSA { heading: true }
        ListArea { id: data; anchors.fill: parent; spacing: 2 }
    }
}
