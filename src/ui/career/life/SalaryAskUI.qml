import QtQuick
import Look

// The request for more pay: how likely it succeeds, and what it costs in trust.
LargeDialog {
    id: root

    property int trust: 0 // the club's trust, and below it what a yes and a no take from it
    property int trustOfYes: 0
    property int trustOfNo: 0
    property bool isJudged: false // a coach

    title: "Pay rise"
    accent: Theme.gold
    speaker: "agent"

    Paragraph { text: "You have practised in front of the mirror. The mirror said yes." }
    Fact { id: salaryText; icon: "payments"; label: "Your pay" }
    Fact { id: performanceText; icon: "insights"; label: "Your last matches"; color: Theme.good }
    Fact { id: successRatioText; icon: "casino"; label: "Your chances" }
    Fact { icon: "thumb_up"; label: "If they say yes"; text: qsTr("trust −%1").arg(root.trustOfYes) }
    Fact { icon: "thumb_down"; label: "If they say no"; text: qsTr("trust −%1").arg(root.trustOfNo); color: Theme.poor }
    Fact { icon: "handshake"; label: "Trust now"; text: qsTr("%1 of 100").arg(root.trust) }
    TrustRule { isJudged: root.isJudged }
    Paragraph { rank: "small"; text: "You can ask once in four weeks and get one rise a year." }

    buttons: [
        ActionButton { id: laterBtn; kind: "plain"; text: "Another day" },
        ActionButton { id: confirmBtn; text: "Ask for more"; enterKey: true }
    ]
}
