import QtQuick
import Look

// Something that grows, with its name, its value and a bar: an ability, a form, an opinion.
Item {
    id: root

    property alias label: name.text
    property alias text: value.text
    property alias fill: bar.fill
    property alias behind: bar.behind
    property alias color: bar.color

    width: parent ? parent.width : 400
    implicitHeight: 64

    Caption { id: name; width: parent.width - value.width - Theme.gap; height: 36; color: Theme.text; spoken: value.text ? text + ": " + value.text : text }
    Caption { id: value; anchors.right: parent.right; height: 36; rank: "small"; font.bold: true; Accessible.ignored: true }
    FillBar { id: bar; y: 40; width: parent.width }
}
