import QtQuick
import Look

// The footballer whom a deal is about, before the colours of his club.
Card {
    id: root

    property bool isHurt: false

    width: parent ? parent.width : 616; height: 176
    lit: true

    Bust { id: portrait; side: clubIcon.picture }
    Caption { id: nameText; anchors { left: portrait.right; leftMargin: 6; right: parent.right; rightMargin: 16 } y: 10; height: 50; rank: "title" }
    Column {
        anchors { left: portrait.right; leftMargin: 6; right: skill.left; rightMargin: 2 }
        y: 64
        Row {
            width: parent.width; height: 36
            spacing: 4
            Picture { id: clubIcon; width: 32; height: 32; anchors.verticalCenter: parent.verticalCenter }
            Caption { id: clubText; width: parent.width - 36; Squeeze.room: width; height: 36; rank: "small"; color: Theme.text }
        }
        Caption { id: positionText; width: parent.width; height: 32; rank: "small" }
        Row {
            height: 32
            spacing: 8
            Caption { id: formText; height: 32; rank: "small"; color: Theme.gold }
            Icon { visible: root.isHurt; height: 32; name: "medical_services"; size: 28; color: Theme.lackingOnBlue }
        }
    }
    Column {
        id: skill
        anchors { right: parent.right; rightMargin: 6 }
        y: 62
        width: 90
        Caption { id: scoreText; width: parent.width; height: 68; rank: "huge"; font.pixelSize: 60; horizontalAlignment: Text.AlignHCenter }
        Caption { width: parent.width; Squeeze.room: width; height: 28; rank: "tiny"; text: "Strength"; horizontalAlignment: Text.AlignHCenter }
    }
}
