import QtQuick
import Look

// One of a club's best footballers: his name and his count.
Item {
    id: root

    property string name
    property string face
    property string count

    width: parent ? parent.width : 300; height: 46

    Face { id: portrait; picture: root.face }
    Caption { x: portrait.width + 8; width: parent.width - x - 36; Squeeze.room: width; height: parent.height; rank: "tiny"; color: Theme.text; fontSizeMode: Text.FixedSize; text: root.name }
    Caption { anchors.right: parent.right; height: parent.height; font.bold: true; text: root.count }
}
