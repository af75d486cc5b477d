import QtQuick
import Look

// The place where a screen happens: "stadium", "locker_room", or one of the quiet ones "league", "continental",
// "world_cup", "versus". `dim` lets it stand back behind what lies on it.
Image {
    property string place: "league"
    property real dim: 0.35

    anchors { fill: parent; leftMargin: -Theme.side; rightMargin: -Theme.side }
    source: width > 0 ? "image://pictures/Sprites/Background/" + place : ""
    sourceSize: Qt.size(Math.round(width * Theme.pixels), Math.round(height * Theme.pixels))

    Rectangle {
        anchors.fill: parent
        visible: parent.dim > 0
        color: Theme.night
        opacity: parent.dim
    }
}
