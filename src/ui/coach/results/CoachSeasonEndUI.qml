import QtQuick
import Look

ResultSheet {
    id: root

    readonly property real spare: Math.max(0, height - 1080) // a taller page shows larger pictures

    place: "stage"

    Card {
        id: habits
        width: parent.width; height: 168 + root.spare * 0.25
        accent: Theme.gold

        Picture { id: formationIcon; x: 16; anchors.verticalCenter: parent.verticalCenter; width: parent.height - 24; height: width }
        Column {
            x: formationIcon.width + 40; anchors.verticalCenter: parent.verticalCenter
            width: parent.width - x - 16
            spacing: 4
            Caption { rank: "small"; text: "On your board most often" }
            Caption { id: tacticText; width: parent.width; height: 50; rank: "title" }
            Caption { id: levelText; font.bold: true; color: Theme.gold }
        }
    }
    Row {
        id: regulars
        anchors { top: habits.bottom; topMargin: 12 }
        width: parent.width; height: 202 + root.spare * 0.25
        spacing: 10
    }
    Card {
        anchors { left: parent.left; right: parent.right; top: regulars.bottom; topMargin: 12; bottom: parent.bottom }
        Table {
            anchors { fill: parent; margins: 8 }
            head: AbilityGrowthRow { heading: true }
            ListArea { id: abilities; anchors.fill: parent; spacing: 2 }
        }
    }
}
