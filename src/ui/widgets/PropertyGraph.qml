import QtQuick
import Look

Item {
    id: root

    // The names stand beside the radar, or above and below it where long ones would leave it too little width.
    readonly property real beside: Math.min((width - 2 * Math.max(name2.width, name3.width, name5.width, name6.width)) / 0.87 - 36, height - 76)
    readonly property real between: Math.min(width, height - 4 * row)
    readonly property bool isStacked: between > beside
    readonly property real row: 32

    component Name: Caption {
        property real toX
        property real toY
        readonly property real middle: parent.width / 2 + toX * polygon.width / 2
        rank: "small"
        font.bold: true
        x: !root.isStacked ? middle + 16 * toX - (toX > 0 ? 0 : toX < 0 ? width : width / 2)
         : toX > 0 ? Math.max(parent.width / 2 + 8, Math.min(middle - width / 2, parent.width - width))
         : toX < 0 ? Math.min(parent.width / 2 - 8 - width, Math.max(middle - width / 2, 0)) : middle - width / 2
        y: parent.height / 2 - height / 2 + (root.isStacked ? Math.sign(toY) * (polygon.height / 2 + root.row * (toX === 0 ? 1.5 : 0.5))
                                                            : toY * (polygon.height / 2 + 16))
    }

    Radar {
        id: polygon
        anchors.centerIn: parent
        width: Math.max(root.beside, root.between); height: width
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
