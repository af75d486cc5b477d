import QtQuick
import Look

// A row of steps: `reached` of them are filled, and `added` more in another colour.
Row {
    id: root

    property int count: 5
    property int reached: 0
    property int added: 0
    property color color: Theme.gold
    property color addedColor: Theme.good
    property real size: 22

    property string spoken: (reached + added) + " / " + count

    spacing: 6
    Accessible.ignored: !enabled // another screen lies over it
    Accessible.role: Accessible.StaticText
    Accessible.name: spoken

    Repeater {
        model: root.count
        Plate {
            required property int index
            width: root.size; height: root.size; radius: root.size / 3
            color: index < root.reached ? root.color : index < root.reached + root.added ? root.addedColor : Theme.sunken
            edge: 2
            edgeColor: index < root.reached + root.added ? Qt.lighter(color, 1.25) : Theme.edge
        }
    }
}
