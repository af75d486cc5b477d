import QtQuick
import Look

// Shown while the service does not answer; takes no room otherwise. `text` says what that means for the screen.
Plate {
    id: root

    property string host // the silent service; empty for the game's own
    property string text: host ? qsTr("%1 does not answer. Just wait: nothing is lost.").arg(host) : qsTr("The service does not answer. Just wait: nothing is lost.")
    property bool silent: false
    property bool fails: false // the game's own service does not even start

    visible: silent
    width: parent ? parent.width : 664
    height: silent ? words.height + 12 : 0
    radius: 16
    color: Theme.deep(Theme.alarm, 0.72)

    Icon { id: symbol; x: 14; width: 36; height: parent.height; name: "cloud_off"; size: 28; color: Theme.poor }
    Paragraph {
        id: words
        anchors { left: symbol.right; leftMargin: 10; right: parent.right; rightMargin: 16; verticalCenter: parent.verticalCenter }
        rank: "small"
        color: Theme.text
        lineHeight: 1
        horizontalAlignment: Text.AlignLeft
        text: root.fails ? qsTr("The service does not start. Is the disk full?") : root.text
    }
}
