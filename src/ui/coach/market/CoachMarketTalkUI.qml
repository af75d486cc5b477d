import QtQuick
import Look

LargeDialog {
    id: root

    property int chance: 0       // percent
    property string chanceText
    property int charm: 0        // the level that would win him; 0 if the coach has enough
    property bool refusesAll: false  // he refuses any offer of this coach
    property string refusal      // why this price cannot be offered

    property string offer

    title: "Talk to him"
    accent: Theme.good

    MarketHead { id: head }
    Fact { id: priceText; icon: "sell"; label: "His club takes no less than" }
    Fact { id: assetText; icon: "savings"; label: "Your club can spend" }
    MarketPlan { id: plan; isBrief: root.height < 1200 } // the chance must stay in sight
    PriceField { id: price }
    Gauge {
        visible: !root.refusal
        label: root.chance > 0 ? qsTr("Chance that he says yes") : root.charm ? (root.refusesAll ? qsTr("Needs Charm Lv %1") : qsTr("Charm Lv %1, or far more money")).arg(root.charm) : qsTr("He wants more money")
        text: root.chanceText
        fill: root.chance / 100
        color: root.chance >= 60 ? Theme.good : root.chance >= 25 ? Theme.fair : Theme.poor
    }
    Paragraph { visible: root.refusal; height: 64; text: root.refusal; color: Theme.lackingOnBlue; verticalAlignment: Text.AlignVCenter }

    buttons: [
        ActionButton { id: confirmBtn; icon: "record_voice_over"; text: qsTr("Offer %1").arg(root.offer); note: qsTr("He is asked only once"); interactable: !root.refusal && root.chance > 0; enterKey: true; binding: true }
    ]
}
