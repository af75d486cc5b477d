import QtQuick
import Look

ResultSheet {
    id: root

    property string side // his, when it has a place in a table
    property int place
    property int climbed

    titleMargin: side ? 168 : Theme.margin

    // Where the match has left his own: its badge and its place, at both ends of the title.
    air: Card {
        visible: root.side
        x: Theme.margin; y: 4; width: parent.width - 2 * x; height: 92
        lit: true

        Colours { atStart: true; width: 140; side: root.side }
        Picture { x: 18; anchors.verticalCenter: parent.verticalCenter; width: 76; height: 76; picture: root.side }
        Row {
            anchors { right: parent.right; rightMargin: Theme.gap; verticalCenter: parent.verticalCenter }
            Icon {
                visible: root.climbed
                width: 40; height: parent.height
                name: root.climbed > 0 ? "arrow_drop_up" : "arrow_drop_down"
                size: 60
                color: root.climbed > 0 ? Theme.good : Theme.poor
            }
            Caption { height: 92; rank: "huge"; color: Theme.gold; text: root.place }
        }
    }

    Card {
        id: normalLeague
        anchors.fill: parent

        Table {
            anchors { fill: parent; margins: 8; bottomMargin: 36 }
            head: LeagueRow { heading: true }
            ListArea { id: table; anchors.fill: parent; spacing: 2 }
        }
        LeagueLegend { id: legend; anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 4 } }
    }
    Card {
        id: groupStage
        anchors.fill: parent
        Table {
            anchors { fill: parent; margins: 8 }
            head: LeagueRow { heading: true; countsGoals: true }
            ListArea { id: groups; anchors.fill: parent; spacing: 2 }
        }
    }
    Item {
        id: eliminationStage
        anchors.fill: parent
        MatchMapComponent { id: matchMap; anchors.fill: parent }
    }
}
