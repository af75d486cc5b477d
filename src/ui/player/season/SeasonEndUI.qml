import QtQuick
import Look

ResultSheet {
    id: root

    component Number: Card {
        id: number
        property alias text: figure.text
        property alias label: figure.label
        property alias color: figure.color
        height: 108
        Figure { id: figure; anchors { fill: parent; margins: 10 } }
    }

    Column {
        id: counts
        width: parent.width
        spacing: 12

        EvenRow {
            width: parent.width
            spacing: 12
            Number { id: playingCountText; label: "Matches" }
            Number { id: goalText; label: "Goals"; color: Theme.gold }
            Number { id: assistsText; label: "Assists"; color: Theme.gold }
            Number { id: stealsStlsText; label: "Balls won"; color: Theme.gold }
            Number { id: blockText; label: "Saves"; color: Theme.gold }
            Number { id: zeroKeeperText; label: "Clean sheets"; color: Theme.gold }
        }
        Sheet {
            spacing: 0
            Fact { icon: "star"; id: mvpCountText; label: "Best on the pitch" }
            Fact { icon: "event_seat"; id: substituteCountText; label: "From the bench" }
            Fact { icon: "style"; id: yellowCardText; label: "Yellow cards" }
            Fact { icon: "gavel"; id: redCardText; label: "Red cards" }
            Fact { icon: "healing"; id: hurtCountText; label: "Injuries" }
        }
    }
    Card {
        id: abilityGo
        anchors { left: parent.left; right: parent.right; top: counts.bottom; topMargin: 12; bottom: parent.bottom }
        Table {
            anchors { fill: parent; margins: 8 }
            head: AbilityGrowthRow { heading: true }
            ListArea { id: abilities; anchors.fill: parent; spacing: 2 }
        }
    }
}
