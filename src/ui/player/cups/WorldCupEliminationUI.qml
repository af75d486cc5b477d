import QtQuick
import Look

ResultSheet {
    competition: "world_cup"

    MatchMapComponent { id: matchMap; anchors.fill: parent }
}
