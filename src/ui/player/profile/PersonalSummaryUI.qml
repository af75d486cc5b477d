import QtQuick
import Look

ListPanel {
    id: root

    property bool keeper: false

    title: "Your record"
    accent: Theme.gold

    tabs: Tabs {
        id: tabs
        Tab { text: "All" }
        Tab { text: "League" }
        Tab { text: "Continental" }
        Tab { text: "World Cup" }
    }

    PersonalSummaryTop { id: top }
    Table {
        id: table
        anchors { left: parent.left; right: parent.right; top: top.bottom; topMargin: 10; bottom: sum.top; bottomMargin: 8 }
        head: PersonalSummaryRow { heading: true; keeper: root.keeper }
        ListArea { id: list; anchors.fill: parent }
    }
    PersonalSummaryRow { id: sum; anchors.bottom: parent.bottom; visible: table.visible; odd: true; title: "All together" }
    Empty { id: emptyText; icon: "history_edu"; text: "Not a line yet. Play here first, boast later." }
}
