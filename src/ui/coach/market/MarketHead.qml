import QtQuick
import Look

// The footballer whom a deal is about: his card, and where he comes from.
Item {
    width: parent ? parent.width : 560; height: 156

    FormationPlayer { id: card; x: 14; y: 3 }
    Column {
        x: 164; y: 4
        width: parent.width - x
        Caption { id: nameText; width: parent.width; height: 46; rank: "title" }
        Caption { id: positionText; width: parent.width; height: 32; rank: "small" }
        Row {
            height: 44
            spacing: 10
            Picture { id: clubIcon; width: 38; height: 38; anchors.verticalCenter: parent.verticalCenter }
            Caption { id: clubText; height: 44 }
        }
        Caption { id: formText; width: parent.width; height: 30; rank: "small"; color: Theme.gold }
    }
}
