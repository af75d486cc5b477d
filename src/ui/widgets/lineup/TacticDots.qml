import QtQuick
import Look

// Rates a tactic's effect on attack or defence, with up to three dots.
Row {
    id: root

    property string icon
    property int count
    property color color: Theme.text

    spacing: 2
    Icon { name: root.icon; size: 24; color: root.color }
    Repeater {
        model: 3
        Plate {
            required property int index
            anchors.verticalCenter: parent.verticalCenter
            width: 14; height: 14; radius: 7
            color: root.color
            opacity: index < root.count ? 1 : 0.25
        }
    }
}
