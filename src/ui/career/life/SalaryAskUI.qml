import QtQuick
import Look

// The request for more pay: how likely it succeeds, and what it costs in trust.
LargeDialog {
    id: root

    property int trust: 0 // the club's trust, and below it what a yes and a no take from it
    property int trustOfYes: 0
    property int trustOfNo: 0
    property int form: 0    // 0 to 2
    property int chances: 0 // percent
    property bool hadRise: false // this year: then his matches do not matter
    property bool isJudged: false // a coach

    title: "Pay rise"
    accent: Theme.gold
    speaker: "agent"

    Paragraph { text: confirmBtn.interactable ? qsTr("You have practised in front of the mirror. The mirror said yes.") : qsTr("You have practised in front of the mirror. The mirror said not yet.") }
    Fact { id: salaryText; icon: "payments"; label: "Your pay" }
    Fact {
        icon: "insights"; label: "Your last matches"; visible: !root.hadRise
        text: !root.chances ? qsTr("Too weak", "the last matches") : [qsTr("Solid", "the last matches"), qsTr("Strong", "the last matches"), qsTr("Excellent", "the last matches")][root.form]
        color: root.form ? Theme.good : Theme.text
    }
    Fact { id: successRatioText; icon: "casino"; label: "Your chances"; color: root.chances >= 80 ? Theme.good : root.chances ? Theme.text : Theme.poor }
    Fact { icon: "thumb_up"; label: "If they say yes"; text: qsTr("pay up to +20%, trust −%1").arg(root.trustOfYes); visible: confirmBtn.interactable }
    Fact { icon: "thumb_down"; label: "If they say no"; text: qsTr("trust −%1").arg(root.trustOfNo); color: Theme.poor; visible: confirmBtn.interactable }
    Fact { icon: "handshake"; label: "Trust now"; text: qsTr("%1 of 100").arg(root.trust); visible: confirmBtn.interactable }
    Paragraph { id: helpText; rank: "small"; color: Theme.text }
    TrustRule { visible: confirmBtn.interactable; isJudged: root.isJudged }
    Paragraph { visible: confirmBtn.interactable; rank: "small"; text: "You can ask once in four weeks and get one rise a year." }

    buttons: [
        ActionButton { id: laterBtn; kind: "plain"; text: "Another day" },
        ActionButton { id: confirmBtn; text: "Ask for more"; enterKey: true }
    ]
}
