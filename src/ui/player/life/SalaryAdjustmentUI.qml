import QtQuick
import Look

// The pay rise after a good season, in either career.
LargeDialog {
    level: "results"

    title: "Nobody asked, and yet"
    accent: Theme.gold
    speaker: "treasurer"

    Paragraph { text: "The club reached its target, and the treasurer came down the stairs himself." }
    EvenRow {
        width: parent.width
        Figure { id: playingCount; label: "matches" }
        Figure { id: mvpCount; label: "star man" }
        Figure { id: winRatio; visible: false; label: qsTr("won", "a share of all matches") } // only for a coach
        Figure { id: clubRank; label: "your club" }
    }
    EvenRow {
        width: parent.width
        spacing: Theme.gap

        component Pay: Card {
            property alias text: value.text
            property alias heading: name.text
            property alias color: value.color
            height: 112
            Caption { id: name; y: 12; width: parent.width; rank: "small"; horizontalAlignment: Text.AlignHCenter }
            Caption { id: value; y: 46; x: 10; width: parent.width - 20; rank: "title"; horizontalAlignment: Text.AlignHCenter }
        }
        Pay { id: oldSalary; heading: qsTr("Pay until now") }
        Pay { id: newSalary; heading: qsTr("Pay from now on"); color: Theme.good; accent: Theme.good }
    }

    buttons: ActionButton { id: btn; text: "Thank you"; enterKey: true }
}
