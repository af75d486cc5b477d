import QtQuick
import Look

Item {
    id: root

    // The width that the names leave for the radar.
    readonly property real wide: (width - 2 * Math.max(name2.width, name3.width, name5.width, name6.width)) / 0.87 - 36

    component Name: Caption {
        property real toX
        property real toY
        rank: "small"
        font.bold: true
        x: parent.width / 2 + toX * (polygon.width / 2 + 16) - (toX > 0 ? 0 : toX < 0 ? width : width / 2)
        y: parent.height / 2 + toY * (polygon.height / 2 + 16) - height / 2
    }

    Radar {
        id: polygon
        anchors.centerIn: parent
        width: Math.min(root.wide, root.height - 76); height: width
        color: Theme.gold
        webColor: Theme.edge
    }
    Name { id: name1; toY: -1 }
    Name { id: name2; toX: 0.87; toY: -0.5 }
    Name { id: name3; toX: 0.87; toY: 0.5 }
    Name { id: name4; toY: 1 }
    Name { id: name5; toX: -0.87; toY: 0.5 }
    Name { id: name6; toX: -0.87; toY: -0.5 }
    Touchable { id: debugBtn; anchors.fill: polygon; sound: ""; byKeys: false; Accessible.ignored: true }
}
