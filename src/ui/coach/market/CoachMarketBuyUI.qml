import QtQuick
import Look

LargeDialog {
    title: "Sign him?"
    accent: Theme.good

    MarketHead { id: head }
    Fact { id: priceText; icon: "sell"; label: "Price" }
    Fact { id: worthText; icon: "trending_flat"; label: "Worth at your club" }
    Fact { id: assetText; icon: "savings"; label: "Left to spend" }
    MarketPlan { id: plan }

    buttons: [
        ActionButton { id: cancelBtn; kind: "plain"; text: "Not today"; escapeKey: true },
        ActionButton { id: confirmBtn; icon: "handshake"; text: "Sign him"; enterKey: true }
    ]
}
