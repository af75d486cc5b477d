import QtQuick
import Look

// What the club can spend, beside the title of a page. It leads to more.
Touchable {
    id: root

    width: row.width; height: Theme.touch
    label: "Get money and coins"

    Row {
        id: row
        anchors.verticalCenter: parent.verticalCenter
        spacing: 8
        Chip { id: moneyText; icon: "payments"; textColor: Theme.good; color: Theme.sunken }
        Chip { id: coinText; icon: "paid"; textColor: Theme.fair; color: Theme.sunken }
        Chip { id: diamondText; icon: "diamond"; textColor: Theme.gold; color: Theme.sunken }
    }
}
