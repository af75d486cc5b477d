import QtQuick
import Look

ListPanel {
    title: "All summers"
    accent: Theme.continental

    Table {
        anchors { fill: parent; bottomMargin: 104 }
        head: SeasonCdRow { heading: true }
        ListArea { id: list; anchors.fill: parent }
    }
    ActionButton {
        id: confirmBtn
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom }
        width: 360
        text: "All right"
        enterKey: true
    }
}
