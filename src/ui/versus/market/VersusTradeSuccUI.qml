import QtQuick
import Look

// Welcomes a new footballer, with his shirt.
Splash {
    id: root

    property string name
    property string note
    property int score
    property int bestAge

    picture: "Sprites/Background/press"
    joy: true
    stage.z: 1 // the falling paper does not hide his name
    title: root.name
    text: root.note + "\n" + qsTr("Strength %1, best at the age of %2").arg(root.score).arg(root.bestAge)

    Picture { id: light1; parent: root.stage; z: -1; anchors { fill: parent; margins: -60 } picture: "Sprites/Light/gold" }
    Picture { id: light2; parent: root.stage; z: -1; anchors { fill: parent; margins: -10 } picture: "Sprites/Light/white" }
    Shirt { id: shirt; parent: root.stage; anchors.centerIn: parent; width: parent.width * 0.9 }
}
