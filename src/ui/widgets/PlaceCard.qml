import QtQuick
import Look

// A side's place in its table: its badge, its name and the rank. A page can put its own words in place of the name.
Card {
    id: root

    property string side
    property string name
    property bool named: true
    property bool own: false
    property string rank // "18th"; empty before the first match
    property int climbed // places won or lost since the last round
    property int points
    property alias rankX: standing.x

    width: parent ? parent.width : 664; height: 92
    lit: true

    Colours { id: colours; atStart: true; width: 140; side: root.side }
    Picture { x: 18; anchors.verticalCenter: parent.verticalCenter; width: Math.min(root.height - 12, 76); height: width; picture: root.side }
    Column {
        visible: root.named
        anchors { left: colours.right; leftMargin: 18; right: standing.left; rightMargin: 10; verticalCenter: parent.verticalCenter }
        Caption { width: parent.width; Squeeze.room: width; height: 40; rank: "strong"; color: root.own ? Theme.own : Theme.text; text: root.name }
        Caption { height: 28; rank: "small"; text: qsTr("%n point|%n points", "", root.points) }
    }
    Row {
        id: standing
        anchors { right: parent.right; rightMargin: Theme.gap; verticalCenter: parent.verticalCenter }
        Icon {
            visible: root.climbed
            width: 40; height: parent.height
            name: root.climbed > 0 ? "arrow_drop_up" : "arrow_drop_down"
            size: 60
            color: root.climbed > 0 ? Theme.good : Theme.poor
        }
        Caption { height: 92; rank: "huge"; font.pixelSize: 50; color: Theme.gold; text: root.rank || "–" }
    }
}
