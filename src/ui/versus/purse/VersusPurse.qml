import QtQuick
import Look

// What the club can spend, beside the title of a page. It leads to more.
Touchable {
    id: root

    property bool stacked: false

    width: coins.width; height: Math.max(coins.height, Theme.touch)
    label: "Money"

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
