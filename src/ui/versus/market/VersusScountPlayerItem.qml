import QtQuick
import Look

// A footballer whom a scout has found, or who has just signed. What belongs at the end of his card stands in it.
Card {
    id: root

    property string side // whose colours he wears
    property alias picture: face.picture
    property real endWidth: 0
    property int bestAge
    default property alias end: endPlace.data

    height: 150

    Colours { atStart: true; width: 148; side: root.side }
    Picture { id: face; x: 16; anchors.verticalCenter: parent.verticalCenter; width: Math.min(parent.height - 24, 124); height: width }
    Column {
        anchors { left: parent.left; leftMargin: 152; right: endPlace.left; rightMargin: 10; verticalCenter: parent.verticalCenter }
        spacing: 2

        Caption { id: nameText; width: parent.width; rank: "strong" }
        Caption { id: positionText; width: parent.width; rank: "small" }
        Row {
            spacing: 10
            Caption { id: scoreText; height: 40; rank: "title"; color: Theme.gold }
            Caption { height: 40; rank: "tiny"; text: qsTr("best at %1").arg(root.bestAge) }
        }
    }
    Item {
        id: endPlace
        anchors { right: parent.right; rightMargin: 14; verticalCenter: parent.verticalCenter }
        width: root.endWidth; height: Theme.touch
    }
}
