import QtQuick
import Look

// Three footballers in front of their lockers, in a bad mood.
Item {
    id: root

    property alias picture: room.picture
    default property alias air: thing.data // things that fly through the picture

    x: 2; width: parent ? parent.width - 4 : 660; height: Math.round(width * 0.44)
    clip: true

    Picture { id: room; anchors.fill: parent; fillMode: Image.PreserveAspectCrop }
    Item { id: thing; anchors.fill: parent }

    component Man: Picture {
        property real part
        anchors.bottom: parent.bottom
        width: root.height * part; height: width
    }
    Man { id: left; part: 0.72; x: root.width * 0.2 - width / 2 }
    Man { id: right; part: 0.72; x: root.width * 0.8 - width / 2 }
    Man { id: captain; part: 0.9; x: (root.width - width) / 2 }
}
