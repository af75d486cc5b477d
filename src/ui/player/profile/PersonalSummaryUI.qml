import QtQuick
import Look

ListPanel {
    id: root

    property string portrait
    property string side
    property string name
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

    PersonalSummaryTop { id: top; portrait: root.portrait; side: root.side; name: root.name }
    Item {
        id: table
        y: top.height + 10
        width: parent.width; height: parent.height - y - sum.height - 8
        ListArea { id: list; anchors.fill: parent }
    }
    // Below the last season, as in every book.
    PersonalSummaryRow {
        id: sum
        y: table.y + Math.min(table.height, list.contentHeight) + 8
        visible: table.visible
        odd: true
        title: "In total"
    }
    Item {
        y: table.visible ? sum.y + sum.height : top.height
        width: parent.width; height: parent.height - y
        visible: top.visible && height > 200
        Empty { icon: "auto_stories"; text: "The rest of the book is still blank." }
    }
    Empty { id: emptyText; icon: "history_edu"; text: "Not a line yet. Play here first, boast later." }
}
