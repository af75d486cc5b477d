import QtQuick
import Look

// "3 of 12", on a plate beside a page's title.
Plate {
    id: root

    property alias label: name.text
    property string text
    property int total: 0

    implicitWidth: content.width + 40; implicitHeight: 56
    radius: height / 2
    color: Theme.sunken
    edge: 2
    edgeColor: Theme.edge

    Row {
        id: content
        anchors.centerIn: parent
        spacing: 8
        Caption { id: name; height: 40; rank: "small"; spoken: text + ": " + root.text + " / " + root.total }
        Caption { height: 40; rank: "strong"; color: Theme.gold; text: root.text }
        Caption { height: 40; rank: "small"; text: qsTr("of %1").arg(root.total) }
    }
}
