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
        anchors { fill: parent; bottomMargin: 36 }
        head: VersusClubPlayerOSA { heading: true }
        ListArea { id: players; anchors.fill: parent; spacing: 2 }
    }
    Table {
        visible: tabs.selected === 1
        anchors { fill: parent; bottomMargin: 36 }
        head: VersusClubDataOSA { heading: true }
        ListArea { id: data; anchors.fill: parent; spacing: 2 }
    }
    component Sign: Caption {
        property string icon
        property alias tint: symbol.color
        height: 28; leftPadding: 32
        rank: "tiny"
        Icon { id: symbol; height: 28; name: parent.icon; size: 26; color: Theme.textSoft }
    }
    component Legend: Row { // gets narrower, not smaller, where its words are long
        anchors { bottom: parent.bottom; horizontalCenter: parent.horizontalCenter }
        spacing: 14
        transform: Scale { origin.x: width / 2; xScale: Math.min(1, parent.width / width) }
    }
    Legend {
        visible: tabs.selected === 0
        Sign { icon: "arrow_upward"; tint: Theme.good; text: "Still improving" }
        Sign { icon: "star"; tint: Theme.gold; text: "Near his best" }
        Sign { icon: "arrow_downward"; tint: Theme.poor; text: "Past his best" }
    }
    Legend {
        visible: tabs.selected === 1
        Sign { icon: "event_available"; text: "Played" }
        Sign { icon: "sports_soccer"; text: "Goals" }
        Sign { icon: "switch_access_shortcut"; text: "Assists" }
        Sign { icon: "shield"; text: "Tackles" }
        Sign { icon: "front_hand"; text: "Clean sheets" }
    }
}
