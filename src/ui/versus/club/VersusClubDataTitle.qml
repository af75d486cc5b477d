import QtQuick
import Look

// The heading above the footballers of one part of the team.
Heading {
    property int type: 1 // PlayerPositionType

    text: type === 1 ? qsTr("Forwards") : type === 2 ? qsTr("Midfielders") : type === 3 ? qsTr("Defenders") : qsTr("Goalkeepers")
}
