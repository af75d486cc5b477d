import QtQuick
import Look

ListPanel {
    title: "Condition"
    accent: Theme.versus

    Table {
        anchors.fill: parent
        head: VersusClubPlayerExtraOSA { heading: true }
        ListArea { id: players; anchors.fill: parent; spacing: 2 }
    }
}
