import QtQuick
import Look

// Explains the colours of a league's table. The note about clubs led by people has a line of its own.
Column {
    id: root

    property string best // what the first places lead to
    property bool hasLosers: true
    property bool hasGoal: false
    property bool hasPeople: false

    component Meaning: Caption {
        property color dot
        height: 28; leftPadding: 20
        rank: "tiny"
        Plate { y: 9; width: 12; height: 12; radius: 6; color: parent.dot }
    }
    Grid {
        id: meanings

        readonly property real needed: Theme.cells(this).reduce((sum, meaning) => sum + meaning.implicitWidth + columnSpacing, -columnSpacing)

        anchors.horizontalCenter: parent.horizontalCenter
        columns: needed > 632 ? 2 : 4 // long languages need a second line
        columnSpacing: 28

        Meaning { visible: root.best === "cup"; dot: Theme.continental; text: "Continental Cup" }
        Meaning { visible: root.best === "up"; dot: Theme.promoted; text: "Promoted" }
        Meaning { visible: root.hasGoal; dot: Theme.gold; text: "The board’s target" }
        Meaning { visible: root.hasLosers; dot: Theme.relegated; text: "Relegated" }
    }
    LedLegend { visible: root.hasPeople; anchors.horizontalCenter: parent.horizontalCenter; text: "Run by people. The computer runs the other clubs." }
}
