import QtQuick
import Look

LargeDialog {
    id: root

    property bool isLast: false // after this sale too few footballers are left for a team
    property string offer

    title: "Put him up for sale"
    accent: Theme.gold

    MarketHead { id: head }
    Fact { id: priceText; icon: "sell"; label: "What he is worth" }
    Fact { id: budgetText; icon: "event"; label: "This budget ends" }
    PriceField { id: price }
    Paragraph { visible: root.isLast; color: Theme.lackingOnBlue; text: "Without him there are not enough men for a match. The club will dismiss you." }

    buttons: [
        ActionButton { id: confirmBtn; icon: "sell"; text: qsTr("Ask %1").arg(root.offer); enterKey: true; binding: true }
    ]
}
