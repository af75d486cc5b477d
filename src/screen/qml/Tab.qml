import QtQuick
import Look

// One choice of several; they stand in Tabs.
Switchable {
    id: root

    property string text
    property string icon
    property color accent: Theme.gold
    property bool news: false
    property bool wraps: false // a long name takes two lines

    readonly property int room: width - (icon ? 58 : 16) // for its words
    readonly property int fitting: Math.max(Theme.tiny, Math.min(Theme.body, Math.floor(Theme.body * room / Math.max(widest.width, 1))))

    implicitWidth: 160; implicitHeight: Theme.touch
    isTab: true
    sound: "switch_select"
    Accessible.role: Accessible.PageTab

    TextMetrics { id: widest; font { family: Theme.letters; pixelSize: Theme.body; bold: true } text: root.text }
    Plate {
        anchors { fill: parent; margins: 4; topMargin: 10; bottomMargin: 10 }
        radius: 16
        color: root.on ? root.accent : root.hovered ? Theme.raised : "transparent"
        edge: root.activeFocus ? 2 : 0
        edgeColor: Theme.text

        Row {
            anchors.centerIn: parent
            spacing: 8
            Icon {
                visible: root.icon
                name: root.icon; size: 34
                color: label.color
                anchors.verticalCenter: parent.verticalCenter
            }
            Caption {
                id: label
                visible: root.text
                width: Math.min(implicitWidth, root.room)
                Squeeze.room: root.room
                text: root.text
                maximumLineCount: root.wraps && widest.width > root.room ? 2 : 1
                wrapMode: maximumLineCount > 1 ? Text.WordWrap : Text.NoWrap
                lineHeight: maximumLineCount > 1 ? 0.86 : 1
                horizontalAlignment: Text.AlignHCenter
                font { bold: root.on; pixelSize: root.parent && root.parent.letters || root.fitting }
                color: root.on ? Theme.ink : root.interactable ? Theme.text : Theme.textFaint
                anchors.verticalCenter: parent.verticalCenter
            }
        }
        Badge { visible: root.news; anchors { right: parent.right; top: parent.top; rightMargin: 4; topMargin: -2 } }
    }
}
