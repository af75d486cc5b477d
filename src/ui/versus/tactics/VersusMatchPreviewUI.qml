import QtQuick
import Look

LargeDialog {
    id: root

    property string homeRank
    property string awayRank
    property var homeResults: [] // pictures of the last five matches, by number
    property var awayResults: []
    property int homeFormation: 0 // how they usually play
    property int awayFormation: 0
    property string homeTactic
    property string awayTactic

    title: "The next match"
    accent: Theme.versus

    component Results: Row {
        property var numbers
        spacing: 4
        Repeater {
            model: parent.numbers
            Picture { required property real modelData; width: 34; height: 34; picture: "Sprites/VersusImg/img_" + modelData }
        }
    }
    component Habit: Column {
        property int formation
        property string tactic
        width: 250
        Picture { anchors.horizontalCenter: parent.horizontalCenter; width: 84; height: 84; picture: parent.formation > 0 ? "Sprites/FormationIcon/" + parent.formation : "" }
        Caption { width: parent.width; height: 36; rank: "small"; text: parent.tactic; horizontalAlignment: Text.AlignHCenter }
    }

    MatchHead { id: match }
    Item {
        width: parent.width; height: 38
        Caption { height: 38; rank: "strong"; text: root.homeRank; color: Theme.gold }
        Results { x: 64; y: 2; numbers: root.homeResults }
        Results { x: parent.width - 64 - width; y: 2; numbers: root.awayResults }
        Caption { anchors.right: parent.right; height: 38; rank: "strong"; text: root.awayRank; color: Theme.gold }
    }
    Item {
        width: parent.width; height: 120
        Habit { formation: root.homeFormation; tactic: root.homeTactic }
        Habit { anchors.right: parent.right; formation: root.awayFormation; tactic: root.awayTactic }
    }
    Duel { id: strength; label: "Strength" }
    Duel { id: attack; label: "Attack" }
    Duel { id: defence; label: "Defence" }
    Heading { text: "Watch out for" }
    Column { id: stars; width: parent.width; spacing: 6 }

    buttons: [
        ActionButton { id: returnBtn; text: "Back to the board"; enterKey: true; escapeKey: true }
    ]
}
