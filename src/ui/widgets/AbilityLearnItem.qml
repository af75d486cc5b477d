import QtQuick
import Look

// An ability with its level, and the button that spends a share of experience on it, as much as its grid says in `gain`.
// Touching the rest tells what it is good for.
Item {
    id: root

    readonly property int gain: parent && parent.gain || 0

    width: parent && parent.columns === 1 ? parent.width : 326
    height: parent ? parent.itemHeight : 104

    Plate {
        anchors.fill: parent
        radius: 18
        color: Theme.panel
        edge: 2
        edgeColor: Theme.rim
    }
    Plate { id: flash; anchors.fill: parent; radius: 18; color: Theme.gold; opacity: 0 }

    Touchable {
        id: tipBtn
        width: parent.width - addBtn.width - 14; height: parent.height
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
    ActionButton {
        id: addBtn
        anchors { right: parent.right; rightMargin: 8; verticalCenter: parent.verticalCenter }
        width: 92
        slim: true
        interactable: root.gain > 0 // then Enter is for the way on
        kind: root.gain ? "main" : "off"
        text: "+" + (root.gain || "")
        sound: ""
    }
}
