import QtQuick
import Look

Item {
    id: root

    property bool complete: false
    property bool isNew: false
    property string description
    property string count      // "3/10"
    property bool isRun: false // counts matches or seasons in a row: a new run begins at 0, and the best one is shown
    property alias odd: stripe.odd

    width: parent ? parent.width : 640
    height: Math.max(words.height + 28, Theme.rowHeight(root, 112))

    Stripe { id: stripe; anchors.fill: parent; own: root.complete }
    Picture { id: icon; x: 12; width: 76; height: 76; anchors.verticalCenter: parent.verticalCenter; grey: !root.complete }
    Column {
        id: words
        anchors { left: icon.right; leftMargin: 14; right: points.left; rightMargin: 12; verticalCenter: parent.verticalCenter }
        spacing: 4
        Caption { id: nameText; width: Math.min(implicitWidth, parent.width - 30); rank: "strong"; color: root.complete ? Theme.own : Theme.text
            Badge { visible: root.isNew; anchors { left: parent.right; leftMargin: 8; verticalCenter: parent.verticalCenter } }
        }
        Paragraph {
            rank: "small"; horizontalAlignment: Text.AlignLeft
            text: !root.count ? root.description : root.description + " (" + (root.isRun ? qsTr("best run: %1").arg(root.count) : root.count) + ")"
        }
        FillBar { id: progress; visible: fill > 0 && !root.complete; width: parent.width; height: 12 }
    }
    Column {
        id: points
        anchors { right: parent.right; rightMargin: 14; verticalCenter: parent.verticalCenter }
        width: 76
        Icon { visible: root.complete; anchors.horizontalCenter: parent.horizontalCenter; name: "check_circle"; size: 44; color: Theme.good }
        Caption { id: pointText; width: parent.width; rank: "strong"; color: Theme.gold; horizontalAlignment: Text.AlignHCenter }
        Caption { visible: !root.complete; width: parent.width; rank: "tiny"; text: "points"; horizontalAlignment: Text.AlignHCenter }
    }
}
