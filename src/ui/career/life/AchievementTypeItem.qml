import QtQuick
import Look

// Names a kind of achievements; a touch folds or unfolds them.
Touchable {
    id: btn

    property string text
    property real fill: 0
    property bool expanded: true

    width: parent ? parent.width : 640
    height: Theme.touch
    sound: "trainning_click"

    Card { anchors.fill: parent; color: btn.hovered ? Theme.raised : Theme.panelLight }
    Caption { x: Theme.gap; y: 12; width: parent.width - 90; height: 36; rank: "strong"; text: btn.text }
    FillBar { x: Theme.gap; y: 58; width: parent.width - 90; height: 14; color: Theme.gold; fill: btn.fill }
    Icon {
        anchors { right: parent.right; rightMargin: 14; verticalCenter: parent.verticalCenter }
        name: btn.expanded ? "expand_less" : "expand_more"
        color: Theme.textSoft
    }
}
