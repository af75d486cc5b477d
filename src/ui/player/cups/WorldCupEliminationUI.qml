import QtQuick
import Look

ResultSheet {
    id: root

    competition: "world_cup"
    sound: ""

    MatchMapComponent { id: matchMap; page: root; anchors.fill: parent }
}
