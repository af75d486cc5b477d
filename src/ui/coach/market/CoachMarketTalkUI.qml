import QtQuick
import Look

LargeDialog {
    id: root

    property int chance: 0       // percent
    property string reputation   // how easily one like him is won, in a word
    property bool isAbove: false // too good for a coach of his charm, unless there is more money
    property bool isFarAbove: false
    property string refusal      // why this price cannot be offered

    property string offer

    title: "Talk to him"
    accent: Theme.good

    MarketHead { id: head }
    Fact { id: priceText; icon: "sell"; label: "His club thinks of" }
    Fact { id: assetText; icon: "savings"; label: "Yours can spend" }
    MarketPlan { id: plan }
    PriceField { id: price }
    Gauge {
        visible: !root.refusal
        label: root.chance > 0 ? qsTr("He says yes (%1)").arg(root.reputation) : root.isFarAbove ? "Far too good for your Charm" : root.isAbove ? "Too good for your Charm: pay far more" : "He wants more: his season counts"
        text: root.chance + "%"
        fill: root.chance / 100
        color: root.chance >= 60 ? Theme.good : root.chance >= 25 ? Theme.fair : Theme.poor
    }
    Paragraph { visible: root.refusal; height: 64; text: root.refusal; color: Theme.lackingOnBlue; verticalAlignment: Text.AlignVCenter }

    buttons: [
        ActionButton { id: confirmBtn; icon: "record_voice_over"; text: qsTr("Offer %1").arg(root.offer); note: "He is asked only once"; interactable: !root.refusal && root.chance > 0; enterKey: true; binding: true }
    ]
}
