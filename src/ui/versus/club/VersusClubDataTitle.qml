import QtQuick
import Look

// Names the men below it by where they play.
Heading {
    property int type: 1 // PlayerPositionType

    text: type === 1 ? "Forwards" : type === 2 ? "Midfielders" : type === 3 ? "Defenders" : "Goalkeepers"
}
