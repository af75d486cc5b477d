import QtQuick
import Look

// A line of the table in a few words: where a club stands, and with how many points.
TableRow {
    id: root

    property int climbed // places since the table before

    height: Theme.rowHeight(root, 52)

    Cell { id: rankText; width: 40; rank: "strong" }
    Icon {
        width: 18; height: parent.height
        name: root.climbed === 0 ? "" : root.climbed > 0 ? "arrow_drop_up" : "arrow_drop_down"
        size: 34
        color: root.climbed > 0 ? Theme.good : Theme.poor
    }
    ClubBadge { id: clubIcon; width: 44; height: 44; anchors.verticalCenter: parent.verticalCenter }
    Cell { id: clubNameText; fills: true; Accessible.name: rankText.text + ". " + text + ", " + scoreText.text + " " + qsTr("Pts") }
    Cell { id: scoreText; width: 56; rank: "strong" }
}
