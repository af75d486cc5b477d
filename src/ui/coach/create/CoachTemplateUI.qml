import QtQuick
import Look

ListPanel {
    title: "Who changes sides?"
    bodyHeight: list.count ? list.count * 106 + 156 : 560

    Table {
        anchors { fill: parent; bottomMargin: 112 }
        head: CoachTemplateRow { heading: true }
        ListArea { id: list; anchors.fill: parent; spacing: 2 }
        Empty { id: emptyText; icon: "sports_soccer"; text: "None of your footballers has retired yet" }
    }
    ActionButton {
        id: createBtn
        anchors.bottom: parent.bottom
        width: parent.width; height: 96
        text: "Give him the whistle"
        enterKey: true
    }
}
