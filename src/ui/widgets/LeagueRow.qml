import QtQuick
import Look

// A line of a table. The rows are low enough to show all twenty clubs of a league.
TableRow {
    id: root

    property string prospect // what the place leads to: "cup", "up", "down"
    property int climbed: 0  // places won or lost since the last round
    property bool isGoal: false // the lowest place that the board accepts
    property bool countsGoals: false // shows goals for and against in place of the difference

    readonly property real count: countsGoals ? 22 : 33 // wider in a league, which has numbers of two digits
    readonly property color meaning: prospect === "cup" ? Theme.continental : prospect === "up" ? Theme.promoted
        : prospect === "down" ? Theme.relegated : "transparent"

    height: heading ? 36 : Theme.rowHeight(root, 42)
    spacing: 4
    mark: meaning

    Rectangle { parent: root; z: 1; visible: root.isGoal; y: parent.height - height; width: parent.width; height: 3; color: Theme.gold }
    Cell { id: rankText; title: "#"; width: 36; font.bold: true }
    Item {
        width: 18; height: parent.height
        Icon { id: up; visible: root.climbed > 0; anchors.fill: parent; name: "arrow_drop_up"; size: 34; color: Theme.good }
        Icon { id: down; visible: root.climbed < 0; anchors.fill: parent; name: "arrow_drop_down"; size: 34; color: Theme.poor }
    }
    ClubBadge { id: clubIcon; width: 36; height: 36; anchors.verticalCenter: parent.verticalCenter }
    Cell {
        id: clubNameText; title: "Team"; fills: true; leftPadding: 5; font.family: Theme.titles
        font.pixelSize: isHead ? Theme.tiny : Theme.small; fontSizeMode: Text.HorizontalFit
        Accessible.name: isHead ? text : rankText.text + ". " + text + ", " + scoreText.text + " " + scoreText.title
    }
    Cell { id: matchText; title: qsTr("P", "matches played"); width: root.count; rank: "small" }
    Cell { id: winText; title: qsTr("W", "matches won"); width: root.count; rank: "small" }
    Cell { id: drawText; title: qsTr("D", "matches drawn"); width: root.count; rank: "small" }
    Cell { id: loseText; title: qsTr("L", "matches lost"); width: root.count; rank: "small" }
    Cell { id: goalText; title: root.countsGoals ? qsTr("Goals") : "+/-"; width: root.countsGoals ? 62 : 46; rank: "small" }
    Cell { id: scoreText; title: "Pts"; width: 52; rank: text.length > 2 ? "body" : "strong"; font.bold: !isHead }
}
