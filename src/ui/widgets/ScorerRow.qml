import QtQuick
import Look

// A scorer, and the minutes of his goals, which are on the inner side.
Item {
    id: root

    property string name
    property string face
    property string minutes
    property bool own: false
    readonly property bool isHome: parent ? parent.isHome : true

    width: parent ? parent.width : 300
    height: 30

    Caption {
        id: minutesText
        x: root.isHome ? root.width - width : 0
        width: Math.min(Math.ceil(implicitWidth) + 1, root.width / 2); height: parent.height
        Squeeze.room: root.width / 2
        rank: "small"; font.bold: true
        color: Theme.gold
        text: root.minutes
    }
    Picture {
        id: faceImage
        x: root.isHome ? minutesText.x - width - 8 : minutesText.width + 8
        width: 28; height: 28
        picture: root.face
    }
    Caption {
        x: root.isHome ? 0 : faceImage.x + faceImage.width + 8
        width: root.width - minutesText.width - faceImage.width - 24; height: parent.height
        rank: "small"; font.bold: root.own
        color: root.own ? Theme.own : Theme.text
        text: root.name
        Squeeze.room: width
        Accessible.ignored: true // the result names all scorers
        horizontalAlignment: root.isHome ? Text.AlignRight : Text.AlignLeft
    }
}
