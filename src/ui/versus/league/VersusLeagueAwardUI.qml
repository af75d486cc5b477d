import QtQuick
import Look

ListPanel {
    title: "Prizes"
    accent: Theme.versus

    tabs: Tabs {
        id: tabs
        Tab { icon: "format_list_numbered"; text: "Final places"; sound: "normal_btn_click" }
        Tab { icon: "emoji_events"; text: "Best players"; sound: "normal_btn_click" }
    }

    ListArea { id: awards; anchors.fill: parent; spacing: 2; most: 1.6 }
}
