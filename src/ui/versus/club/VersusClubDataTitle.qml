import QtQuick
import Look

// Names the men below it by where they play.
Heading {
    property int type: 1 // PlayerPositionType

    text: type === 1 ? qsTr("Forwards") : type === 2 ? qsTr("Midfielders") : type === 3 ? qsTr("Defenders") : qsTr("Goalkeepers")
}
