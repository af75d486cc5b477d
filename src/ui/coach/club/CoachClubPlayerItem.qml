import QtQuick
import Look

// A position, and how many footballers of the club play it. Two stand side by side; the longer names are on the left.
Item {
    property bool odd: false
    property bool isMissing: false

    width: parent ? (parent.width - parent.columnSpacing) * (odd ? 0.4825 : 0.5175) : 320; height: 30

    Rectangle { visible: !parent.odd; x: parent.width + 7; width: 2; height: parent.height; color: Theme.edge } // between the two
    Caption { id: positionNameText; width: countText.x - 8; Squeeze.room: width; height: parent.height; rank: "tiny" }
    Caption {
        id: countText
        anchors.right: parent.right
        width: Math.min(implicitWidth, 130); Squeeze.room: 130; height: parent.height
        rank: "tiny"
        font.bold: true
        color: parent.isMissing ? Theme.poor : Theme.text
    }
}
