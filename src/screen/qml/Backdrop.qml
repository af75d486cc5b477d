import QtQuick
import Look

// The picture behind a screen: "stadium", "locker_room", or one of the quiet ones "league", "continental", "world_cup",
// "versus". `dim` darkens it, `club` gives it the colours of a badge. In a wide window a `framed` page stands in
// the middle of its picture. A quiet page then stands in the middle of the picture `around`.
Image {
    id: root

    property string place: "league"
    property string around: "stadium"
    property string club
    property real dim: 0.35
    property bool framed: false
    readonly property bool frames: framed && Theme.side > 0
    readonly property bool isQuiet: ["league", "continental", "world_cup", "versus"].includes(place)
    readonly property string seen: frames && isQuiet ? around : place
    // the picture is painted again at both sides, unless that would show the sun twice
    readonly property bool repeats: frames && !["stadium", "training", "beach"].includes(seen)
    readonly property string home: ({ stadium: "/ClubStadium/", locker_room: "/DressingRoom/" })[seen] || ""
    readonly property string picture: club && home ? club.replace("/ClubIcon/", home) : "Sprites/Background/" + seen

    anchors { fill: parent; leftMargin: -Theme.side; rightMargin: -Theme.side }
    source: width > 0 && !repeats ? "image://pictures/" + picture : ""
    sourceSize: Qt.size(Math.round(width * Theme.pixels), Math.round(height * Theme.pixels))

    Loader {
        active: root.frames
        anchors { fill: parent; leftMargin: Theme.side; rightMargin: Theme.side }
        sourceComponent: Item {
            Ground { visible: root.repeats; height: parent.height; picture: visible ? root.picture : "" }
            Shadow { depth: 60 }
            Picture { visible: root.isQuiet; anchors.fill: parent; picture: visible ? "Sprites/Background/" + root.place : "" }
        }
    }
    Rectangle {
        visible: root.dim > 0
        x: root.frames ? Theme.side : 0; width: parent.width - 2 * x; height: parent.height
        color: Theme.night
        opacity: root.frames && !root.isQuiet ? Math.max(root.dim, 0.76) : root.dim
        border { width: root.frames ? 2 : 0; color: Theme.edge }
    }
    Rectangle { // darkens the upper half, so that text can be read over floodlights, shirts and windows
        visible: root.framed && !root.isQuiet
        x: root.frames ? Theme.side : 0; width: parent.width - 2 * x; height: parent.height * 0.5
        gradient: Gradient {
            GradientStop { position: 0; color: Theme.night }
            GradientStop { position: 0.85; color: Theme.night }
            GradientStop { position: 1; color: "transparent" }
        }
        opacity: 0.94
    }
}
