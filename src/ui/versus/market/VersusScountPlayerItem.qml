import QtQuick
import Look

// A footballer whom a scout has found, or who has just signed. Its children stand at the end of the card.
Card {
    id: root

    property string side // the badge of the club whose colours he wears
    property alias picture: face.picture
    property real endWidth: 0
    property int bestAge
    readonly property bool isHigh: height > 230 // the price stands below his name
    default property alias end: endPlace.data

    height: 150

    Colours { atStart: true; width: face.width + 24; side: root.side }
    Picture { id: face; x: 16; anchors.verticalCenter: parent.verticalCenter; width: root.isHigh ? Math.min(parent.height - 32, 280) : Math.min(parent.height - 24, 124); height: width }
    Column {
        anchors {
            left: face.right; leftMargin: root.isHigh ? 24 : 12; right: root.isHigh ? parent.right : endPlace.left; rightMargin: 10
            verticalCenter: parent.verticalCenter; verticalCenterOffset: root.isHigh ? -52 : 0
        }
        spacing: 2

        Caption { id: nameText; width: parent.width; Squeeze.room: width; rank: "strong" }
        Caption { id: positionText; width: parent.width; rank: "small" }
        Row {
            spacing: 10
            Caption { id: scoreText; height: 40; rank: "title"; color: Theme.gold }
            Caption { height: 40; rank: "tiny"; text: qsTr("best at age %1").arg(root.bestAge) }
        }
    }
    Item {
        id: endPlace
        anchors { right: parent.right; rightMargin: root.isHigh ? 20 : 14; verticalCenter: parent.verticalCenter; verticalCenterOffset: root.isHigh ? 66 : 0 }
        width: root.isHigh ? parent.width - face.x - face.width - 44 : root.endWidth; height: Theme.touch
    }
}
