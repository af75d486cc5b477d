import QtQuick
import Look

// A position, and how many footballers of the club play it.
Item {
    property bool isMissing: false

    width: parent ? (parent.width - parent.columnSpacing) / 2 : 320; height: 30

    Caption { id: positionNameText; width: countText.x - 6; height: parent.height; rank: "tiny" }
    Caption {
        id: countText
        anchors.right: parent.right
        height: parent.height
        rank: "tiny"
        font.bold: true
        color: parent.isMissing ? Theme.poor : Theme.text
    }
}
