import QtQuick
import Look

// Says in the middle of an empty place why it is empty. A `picture` can show what will stand there.
Column {
    id: root

    property alias icon: symbol.name
    property alias text: label.text

    property string picture

    readonly property bool isLarge: parent && parent.height > 420
    readonly property real size: isLarge ? 148 : 84

    anchors.centerIn: parent
    width: parent ? Math.min(parent.width - 2 * Theme.inner, 480) : 480
    spacing: Theme.gap

    Picture { visible: picture; anchors.horizontalCenter: parent.horizontalCenter; width: root.isLarge ? 300 : 128; height: width; picture: root.picture }
    Plate {
        visible: !root.picture
        anchors.horizontalCenter: parent.horizontalCenter
        width: root.size; height: width; radius: width / 2
        color: Theme.raised; toColor: Theme.panelLight
        edge: 2; edgeColor: Theme.edge
        Icon { id: symbol; anchors.centerIn: parent; name: "sports_soccer"; size: root.size * 0.55; color: Theme.gold }
    }
    Paragraph { id: label; color: Theme.text }
}
