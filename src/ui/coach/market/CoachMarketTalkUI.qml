import QtQuick
import Look

LargeDialog {
    id: root

    property string offer
    property string refusal // why the club cannot pay the offer; empty if it can

    title: qsTr("Talk to him", "about a transfer")
    accent: Theme.good

    MarketHead { id: head }
    Fact { id: priceText; icon: "sell"; label: "Price" }
    Fact { id: assetText; icon: "savings"; label: "Your club can spend" }
    Fact { id: arrivalText; icon: "event"; label: "Arrival" }
    Fact { id: chanceText; icon: "casino"; label: "Chance that he says yes" }
    PriceField { id: price }

    buttons: [
        ActionButton {
            id: confirmBtn; icon: "record_voice_over"; text: qsTr("Offer %1").arg(root.offer)
            note: root.refusal || qsTr("He is asked only once"); lacking: root.refusal; enterKey: true; binding: true
        }
    ]
}
