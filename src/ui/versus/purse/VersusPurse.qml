import QtQuick
import Look

// The club's money and coins, and the player's diamonds, beside the title of a page. A touch leads to more of them.
Touchable {
    id: root

    property bool stacked: false

    width: coins.width; height: Math.max(coins.height, Theme.touch)
    label: "Money"
    Accessible.description: moneyText.text + ", " + qsTr("Coins") + ": " + coinText.text + ", " + qsTr("Your diamonds") + ": " + diamondText.text

    Grid {
        id: coins
        component Value: Chip { width: root.stacked ? 172 : implicitWidth; height: root.stacked ? 34 : 40; color: Theme.sunken }

        anchors.verticalCenter: parent.verticalCenter
        columns: root.stacked ? 1 : 3
        spacing: root.stacked ? 6 : 8
        Value { id: moneyText; icon: "payments"; textColor: Theme.good }
        Value { id: coinText; icon: "paid"; textColor: Theme.fair }
        Value { id: diamondText; icon: "diamond"; textColor: Theme.diamond }
    }
}
