import QtQuick
import Look

ListPanel {
    id: root

    property string firstWon // the day

    readonly property real above: top.height + 16

    accent: Theme.versus
    bodyHeight: above + 72

    Binding { target: root; property: "bodyHeight"; value: root.above + (honors.count ? Math.max(honors.contentHeight, 72) : 0); delayed: true }

    Item {
        id: top
        width: parent.width; height: root.firstWon ? 400 : 360
        Picture { anchors.centerIn: tropyImage; width: 380; height: 380; picture: "Sprites/Light/gold" }
        Picture { id: tropyImage; anchors.horizontalCenter: parent.horizontalCenter; y: 8; width: 260; height: 260 }
        Paragraph { id: description; anchors { bottom: parent.bottom; bottomMargin: root.firstWon ? 40 : 0 } color: Theme.textSoft }
        Paragraph { visible: root.firstWon; anchors.bottom: parent.bottom; rank: "small"; text: qsTr("First won: %1").arg(root.firstWon) }
    }
    ListArea { id: honors; visible: count !== 0; anchors { left: parent.left; right: parent.right; top: top.bottom; topMargin: 16; bottom: parent.bottom } spacing: 2; most: 1 }
}
