import QtQuick
import Look

// A formation that a new coach knows already, and its level.
Row {
    spacing: 10

    Picture { id: icon; width: 80; height: 80; anchors.verticalCenter: parent.verticalCenter }
    Column {
        anchors.verticalCenter: parent.verticalCenter
        Caption { id: nameText; height: 36; rank: "strong" }
        Caption { id: levelText; height: 32; rank: "small"; color: Theme.gold }
    }
}
