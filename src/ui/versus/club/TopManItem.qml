import QtQuick
import Look

// One of the best of a club: his name, and how often.
Item {
    id: root

    property string name
    property string count

    width: parent ? parent.width : 300; height: 46

    Caption { width: parent.width - 60; height: parent.height; rank: "small"; color: Theme.text; fontSizeMode: Text.FixedSize; text: root.name }
    Caption { anchors.right: parent.right; height: parent.height; font.bold: true; text: root.count }
}
