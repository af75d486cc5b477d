import QtQuick
import Look

ResultSheet {
    id: root

    competition: "world_cup"

    MatchMapComponent { id: matchMap; page: root; anchors.fill: parent }
}
