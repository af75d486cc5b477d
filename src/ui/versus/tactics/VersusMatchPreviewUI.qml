import QtQuick
import Look

LargeDialog {
    id: root

    property string kickOff // when it begins; how it ended, once it is played
    property bool isPlayed: false
    property bool isHome: false // the player's club plays at home
    property bool hasBegun: true // a round of this league was played
    property string homeResults // pictures of the last five results, the oldest first
    property string awayResults
    property int homeFormation: 0 // how they usually play
    property int awayFormation: 0
    property string homeTactic
    property string awayTactic

    title: isPlayed ? qsTr("The match is over") : qsTr("Your opponent")
    accent: Theme.versus

    component Habit: Item {
        id: habit

        property int formation
        property string tactic
        property string results
        property bool isGuest: false

        width: parent.width; height: 72
        Picture { id: board; x: habit.isGuest ? parent.width - width : 0; width: 72; height: 72; picture: habit.formation > 0 ? "Sprites/FormationIcon/" + habit.formation : "" }
        Caption {
            x: habit.isGuest ? board.x - 14 - width : 86
            width: 210; height: 34
            text: habit.tactic
            horizontalAlignment: habit.isGuest ? Text.AlignRight : Text.AlignLeft
        }
        Row {
            x: habit.isGuest ? board.x - 14 - width : 86
            y: 38
            spacing: 4
            Repeater {
                model: habit.results ? habit.results.split(" ") : []
                Picture { required property string modelData; width: 32; height: 32; picture: "Sprites/VersusImg/" + modelData }
            }
        }
    }
    component Strength: Duel { homeColor: root.isHome ? Theme.good : Theme.league; awayColor: root.isHome ? Theme.league : Theme.good }

    Card {
        width: parent.width; height: 172
        lit: true
        Item {
            anchors { fill: parent; margins: 16 }
            MatchSide { id: homeTeam; y: -16; height: 172 }
            MatchSide { id: awayTeam; y: -16; height: 172; isGuest: true }
            Caption { // above both ranks
                anchors.horizontalCenter: parent.horizontalCenter
                y: 10; width: parent.width - 280; height: 60
                rank: "title"; font.pixelSize: 46; color: Theme.gold; horizontalAlignment: Text.AlignHCenter
                text: root.kickOff
            }
        }
    }
    Heading { text: root.hasBegun ? qsTr("Played most this season") : qsTr("Set for the first match") }
    Item {
        width: parent.width; height: 72
        Habit { formation: root.homeFormation; tactic: root.homeTactic; results: root.homeResults }
        Habit { formation: root.awayFormation; tactic: root.awayTactic; results: root.awayResults; isGuest: true }
    }
    Column {
        width: parent.width
        spacing: 6
        Strength { id: strength; label: "Strength" }
        Strength { id: attack; label: "Attack" }
        Strength { id: defence; label: "Defence" }
        Paragraph { rank: "small"; color: Theme.textSoft; text: "Sums of the eleven best of each squad, whoever plays. Strength counts all their abilities." }
    }
    Heading { text: "The three best of each squad" }
    Column { id: stars; width: parent.width; spacing: 6 }

    buttons: [
        ActionButton { id: returnBtn; text: "Seen enough"; enterKey: true; escapeKey: true }
    ]
}
