import QtQuick
import Look

// A mark at the corner of something that has news: a dot, or their number.
Plate {
    property string text

    visible: false
    width: Math.max(height, label.implicitWidth + 14); height: text ? 32 : 20
    radius: height / 2
    color: Theme.alarm
    edge: 2
    edgeColor: Theme.text

    Caption { id: label; anchors.centerIn: parent; rank: "tiny"; font.bold: true; color: Theme.text; text: parent.text }
}
