import QtQuick
import Look

// A picture of a place, with the footballer or coach who is played, and a thing.
Item {
    property string place
    property string thing // empty for none
    property alias himself: portrait.picture
    property real sight: 0.6 // which part of the place is seen: 0 is its upper end, 1 its lower one

    width: parent ? parent.width : 616; height: 260
    clip: true

    Picture { y: (parent.height - height) * parent.sight; width: parent.width; height: width * 0.85; picture: "Sprites/Background/" + parent.place }
    Picture { id: portrait; x: 30; anchors.bottom: parent.bottom; width: parent.height * 0.94; height: width }
    Picture {
        visible: picture; anchors { right: parent.right; rightMargin: 32; bottom: parent.bottom } width: parent.height * 0.8; height: width
        picture: parent.thing ? "Sprites/Sticker/" + parent.thing : ""
    }
}
