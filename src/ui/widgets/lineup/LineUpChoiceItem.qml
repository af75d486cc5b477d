import QtQuick
import Look

// A formation with its picture, or a tactic, to choose from.
Touchable {
    id: root

    property string name
    property string picture
    property string note
    property bool chosen: false

    ring: false
    width: picture ? 128 : 196; // three tactics fit between the arrows
    height: 140
    sound: "switch_select"

    Plate {
        anchors.fill: parent
        radius: 18
        color: root.chosen ? Qt.lighter(Theme.gold, 1.15) : root.hovered ? Theme.raised : Theme.panelLight
        toColor: root.chosen ? Theme.gold : Theme.panel
        edge: root.activeFocus ? 4 : 2
        edgeColor: root.activeFocus ? Theme.text : Theme.edge
    }
    Picture { visible: root.picture; anchors.horizontalCenter: parent.horizontalCenter; y: 8; width: 72; height: 72; picture: root.picture }
    ClubName {
        x: 8; width: parent.width - 16
        y: root.picture ? 80 : 0; height: root.picture ? 32 : parent.height
        rank: root.picture ? "small" : "body"
        font.bold: true
        text: root.name
        color: root.chosen ? Theme.ink : Theme.text
        horizontalAlignment: Text.AlignHCenter
    }
    Caption {
        visible: root.note
        x: 8; y: 108; width: parent.width - 16; height: 24
        rank: "tiny"
        text: root.note
        color: root.chosen ? Theme.ink : Theme.textSoft
        horizontalAlignment: Text.AlignHCenter
    }
}
