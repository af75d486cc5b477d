import QtQuick
import Look

// An offer beside the present contract. `demand` names the line that each career adds.
LargeDialog {
    id: root

    property string demand
    property bool isSentence: false // the demand is a sentence, not a number
    // If only one side has a rank, the other one shows a dash, so that both columns stay level.
    readonly property bool hasRanks: (present.visible && present.rank) || offer.rank

    accent: Theme.good
    speaker: "agent"

    // A reader hears a value together with its name.
    component Value: Paragraph {
        property int gain // compared with the present contract: 1 is better, -1 worse, 0 the same
        rank: "strong"
        color: gain > 0 ? Theme.own : gain < 0 ? Theme.poor : Theme.text
        Accessible.ignored: true
    }
    component Name: Paragraph {
        property int gain
        rank: "tiny"
        color: gain > 0 ? Theme.own : gain < 0 ? Theme.poor : Theme.textSoft
    }

    component Terms: Card {
        id: terms

        property string heading
        property string club
        property string picture
        property string league
        property string division
        property string rank // now, or last season in the same league; empty if it has neither
        property bool isLastRank: false
        property string strength // rank in strength among the rivals; empty if unknown
        property int rivals: 0
        property string salary
        property string demand
        property string remark
        property bool cup: false
        property bool offered: false
        property int higher: 0
        property int higherDivision: 0
        property int moreMoney: 0
        property int lighter: 0

        readonly property real needed: visible ? column.height + 2 * column.y : 0
        readonly property real rankHeight: rankText.implicitHeight // some scripts have higher lines than a dash

        height: Math.max(present.needed, offer.needed)
        edgeColor: offered ? Theme.good : Theme.edge

        Colours { width: Math.min(parent.width * 0.56, 200); height: 148; side: terms.picture }
        Column {
            id: column
            x: 14; y: 12
            width: parent.width - 2 * x
            spacing: 2

            Item {
                width: parent.width; height: 130
                Caption { y: -6; rank: "small"; text: terms.heading; spoken: text + ": " + terms.club }
                Picture { y: 30; width: 96; height: 96; picture: terms.picture }
                Icon { visible: terms.cup; x: 78; y: 98; name: "stars"; size: 36; color: Theme.continental }
            }
            Paragraph {
                height: 64; rank: "body"; font.bold: true; text: terms.club; Accessible.ignored: true; lineHeight: 0.95
                maximumLineCount: 2; fontSizeMode: Text.Fit; verticalAlignment: Text.AlignVCenter
            }
            Value { gain: terms.moreMoney; text: terms.salary }
            Name { text: qsTr("a week for you", "an amount of money stands above"); spoken: terms.salary + " " + text }
            Item { width: 1; height: 6 }
            Name { text: terms.league }
            Name { gain: terms.higherDivision; text: terms.division }
            Item { width: 1; height: 6 }
            Value { id: rankText; visible: root.hasRanks; height: Math.max(present.rankHeight, offer.rankHeight); gain: terms.higher; text: terms.rank || "–" }
            Name { visible: root.hasRanks; opacity: terms.rank ? 1 : 0; text: terms.isLastRank ? qsTr("last season") : qsTr("in the table"); spoken: terms.rank + " " + text }
            Name { visible: terms.strength; Squeeze.room: width; wrapMode: Text.NoWrap; text: qsTr("%1 of %2 in strength").arg(terms.strength).arg(terms.rivals); color: Theme.text }
            Item { visible: root.hasRanks || terms.strength; width: 1; height: 6 }
            Value { gain: terms.lighter; text: terms.demand; rank: root.isSentence ? "body" : "strong" }
            Name { text: root.demand; spoken: terms.demand + " " + text }
            Name { visible: text; text: terms.remark }
        }
    }

    Paragraph { id: questionContentText; rank: "strong" }
    Paragraph { id: timeTipsText; rank: "small" }
    Caption { id: leaveQuestion; visible: false; text: qsTr("You leave %1 today and sign for %2 for 2 years. Are you sure?").arg(present.club).arg(offer.club) }
    EvenRow {
        width: parent.width
        spacing: Theme.gap

        Terms { id: present; heading: qsTr("Now") }
        Terms { id: offer; heading: qsTr("The offer"); offered: true }
    }

    buttons: [
        ActionButton { id: cancelBtn; kind: "plain"; text: "Decline" },
        ActionButton { id: confirmBtn; icon: "edit"; note: qsTr("for 2 years"); binding: true } // no `enterKey`: repeated Enter must not sign
    ]
}
