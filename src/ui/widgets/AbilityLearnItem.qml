import QtQuick
import Look

// An ability with its level, and the button that spends a share of experience on it. Touching the rest tells what it is
// good for.
Item {
    id: root

    property string share // of experience that a press adds; nothing when there is none, or no room for it

    width: parent && parent.columns === 1 ? parent.width : 326
    height: parent ? parent.itemHeight : 104

    Plate {
        anchors.fill: parent
        radius: 18
        color: Theme.panelLight
        toColor: Theme.panel
        edge: 2
        edgeColor: Theme.edge
    }
    Plate { id: flash; anchors.fill: parent; radius: 18; color: Theme.gold; opacity: 0 }

    Touchable {
        id: tipBtn
        width: parent.width - addBtn.width - 12; height: parent.height
        sound: ""

        Caption {
            id: abilityText
            x: 16; y: parent.height / 2 - 42
            width: parent.width - levelText.width - 24; height: 50
            rank: "small"; font.bold: true
            color: Theme.text
            wrapMode: Text.Wrap // a long name takes two lines
            lineHeight: 0.85
        }
        Caption { id: levelText; anchors { right: parent.right; rightMargin: 2 } y: abilityText.y; height: 50; rank: "small"; font.bold: true; color: Theme.gold }
        FillBar { id: progress; x: 16; y: parent.height / 2 + 16; width: parent.width - 18 }
    }
    Touchable {
        id: addBtn
        anchors { right: parent.right; rightMargin: 4; verticalCenter: parent.verticalCenter }
        width: Theme.touch; height: Theme.touch
        sound: ""

        Plate {
            anchors.centerIn: parent
            width: parent.width - 4; height: 60; radius: 30
            color: !root.share ? Theme.sunken : addBtn.pressed ? Qt.darker(Theme.gold, 1.25) : Theme.gold
            edge: 2
            edgeColor: addBtn.activeFocus ? Theme.text : Theme.edge
            Caption { anchors { fill: parent; margins: 4 } font.bold: true; color: root.share ? Theme.ink : Theme.textFaint; text: root.share || "–"; horizontalAlignment: Text.AlignHCenter }
        }
    }
}
