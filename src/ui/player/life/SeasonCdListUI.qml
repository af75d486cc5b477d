import QtQuick
import Look

ListPanel {
    id: root

    property string himself

    title: "Breaks between seasons"
    accent: Theme.continental
    bodyHeight: beach.height + Math.max(list.count, 1) * 120 + 180

    Snapshot { id: beach; height: root.height < 1200 ? 220 : 280; place: "beach"; thing: "holiday"; himself: root.himself }
    Table {
        anchors { fill: parent; topMargin: beach.height + 10; bottomMargin: 104 }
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
