import QtQuick
import Look

// An ability with its level, and a button that spends experience on it. The grid around it says how much: `gain`. If
// there is room, a text below says what the ability is good for; touching the ability always shows that text.
Item {
    id: root

    property string use // what the ability is good for
    readonly property int gain: parent && parent.gain || 0
    readonly property bool explains: parent && parent.columns === 1 && height >= 136
    readonly property real middle: explains ? 46 : height / 2

    onGainChanged: if (!gain) addBtn.focus = false // Enter then presses the main button

    width: !parent ? 326 : parent.columns === 1 ? parent.width : (parent.width - parent.spacing) / 2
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
        interactable: !root.explains // arrow keys skip it where the text is shown anyway
        width: parent.width - addBtn.width - 14; height: parent.height
        sound: ""

        Caption {
            id: abilityText
            x: 16; y: root.middle - 45
            width: parent.width - levelText.width - 24; height: 58
            rank: "small"; font.bold: true
            color: Theme.text
            wrapMode: Text.WordWrap; fontSizeMode: Text.Fit // long words get smaller letters, then narrower ones
            Squeeze.room: width
            lineHeight: 0.85
        }
        Caption { id: levelText; anchors { right: parent.right; rightMargin: 2 } y: abilityText.y; height: 58; rank: "small"; font.bold: true; color: Theme.gold }
        FillBar { id: progress; x: 16; y: root.middle + (root.explains ? 6 : 16); width: parent.width - 18 }
        Paragraph {
            visible: root.explains
            text: root.explains ? root.use : "" // laying out a long text takes time
            anchors { top: progress.bottom; bottom: parent.bottom; bottomMargin: 6 }
            x: 16; width: parent.width - 18
            rank: "tiny"
            lineHeight: 0.95
            horizontalAlignment: Text.AlignLeft
        }
    }
    ActionButton {
        id: addBtn
        anchors { right: parent.right; rightMargin: 8; verticalCenter: parent.verticalCenter }
        width: 92
        slim: true
        interactable: root.gain > 0
        kind: root.gain ? "plain" : "off" // gold is for the main button
        text: "+" + (root.gain > 0 && root.gain < 10000 ? root.gain.toLocaleString(Qt.locale(), "f", 0) : "") // five digits do not fit; the sum stands above the abilities
        label: qsTr("Improve %1").arg(abilityText.text)
        sound: ""
    }
    Spoken { text: addBtn.activeFocus ? levelText.text + ", " + leftText.text : "" }
    Caption { // shows what is left to somebody who presses Enter again and again
        id: leftText
        visible: addBtn.activeFocus && root.gain > 0 && root.height >= 128
        anchors { horizontalCenter: addBtn.horizontalCenter; top: addBtn.bottom; topMargin: -8 }
        width: addBtn.width + 8; height: 26
        Squeeze.room: width
        rank: "tiny"
        horizontalAlignment: Text.AlignHCenter
        text: qsTr("%1 left").arg(root.parent && root.parent.points || 0)
    }
}
