import QtQuick
import Look

ListPanel {
    id: root

    readonly property var kinds: [qsTr("Goals"), qsTr("Assists"), qsTr("Tackles", "in few letters"), qsTr("Sheets", "clean sheets, in few letters"), ""]

    title: "Legends"
    accent: Theme.gold
    tabs: Tabs {
        id: tabs
        Tab { text: "Goals"; sound: "normal_btn_click" }
        Tab { text: "Assists"; sound: "normal_btn_click" }
        Tab { text: "Tackles"; sound: "normal_btn_click" }
        Tab { text: "Keepers"; sound: "normal_btn_click" }
        Tab { text: "Played"; sound: "normal_btn_click" }
    }

    Table {
        anchors.fill: parent
        head: VersusLegendPlayerOSA { heading: true; what: root.kinds[Math.max(tabs.selected, 0)] }
        ListArea { id: legends; anchors.fill: parent; spacing: 2 }
    }
    Empty { id: emptyText; icon: "stars"; text: "Nobody yet. Legends take a season, and a good barber." }
}
