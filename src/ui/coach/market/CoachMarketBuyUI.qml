import QtQuick
import Look

LargeDialog {
    title: "Sign him?"
    accent: Theme.good

    MarketHead { id: head }
    Fact { id: priceText; icon: "sell"; label: "Price" }
    Fact { id: assetText; icon: "savings"; label: "Left to spend" }
    Fact { id: arrivalText; icon: "event"; label: "Arrival"; last: true }

    buttons: [
        ActionButton { id: cancelBtn; kind: "plain"; text: "Not today"; escapeKey: true },
        ActionButton { id: confirmBtn; icon: "handshake"; text: "Sign him"; enterKey: true }
    ]
}
