import QtQuick
import Look

TabPage {
    id: root

    property int leads // auctions that the player leads
    property string bound // the coins of those bids
    property string squadFull // what to do when nobody can join any more
    property bool hasNobody: false // the scouts found nobody
    property int refreshesLeft

    title: "Market"
    place: "stadium"
    dim: 0.88
    head: VersusPurse { id: purse }

    Tabs {
        id: tabs
        Tab { text: "Auctions"; sound: "normal_btn_click" }
        Tab { text: "Scouts"; sound: "normal_btn_click" }
        Tab { text: "Senior scouts"; sound: "normal_btn_click" }
    }
    Paragraph {
        id: note
        anchors { top: tabs.bottom; topMargin: 8 }
        height: 60
        rank: "small"
        lineHeight: 1
        color: root.squadFull || root.hasNobody ? Theme.fair : Theme.textSoft
        text: root.squadFull ? root.squadFull
            : root.hasNobody ? qsTr("The scouts found nobody, and you have paid nothing. They keep the sandwiches.")
            : tabs.selected === 1 ? qsTr("Three new footballers every day.")
            : tabs.selected === 2 ? qsTr("Three better footballers every day.")
            : root.leads ? qsTr("You lead one auction. Its %1 coins are held until it ends.|You lead %n auctions. Their %1 coins are held until they end.", "", root.leads).arg(root.bound)
                         : qsTr("Sellers set the first price. The highest bid wins when the time is up.")
    }

    Card {
        id: tradeTransform
        anchors { left: parent.left; right: parent.right; top: note.bottom; topMargin: 8; bottom: parent.bottom }

        Table {
            anchors { fill: parent; margins: 8 }
            head: VersusTradeOSA { heading: true }
            ListArea { id: tradeOSA; anchors.fill: parent; spacing: 2 }
        }
        Empty { id: tradeNone; icon: "gavel"; text: "Nobody is for sale. New footballers come every five minutes." }
    }

    Item {
        id: scountTransform
        anchors { left: parent.left; right: parent.right; top: note.bottom; topMargin: 8; bottom: parent.bottom }

        Column {
            id: scountPlayers
            readonly property real cardHeight: Math.min((scountTransform.height - refresh.height) / 3 - 12, 330)
            width: parent.width
            spacing: 12
        }
        Column {
            id: refresh

            component Paid: ActionButton {
                property string price
                kind: "plain"
                text: qsTr("Pay %1").arg(price)
                note: qsTr("For three others")
                sound: "normal_btn_click"
            }

            anchors { top: scountPlayers.bottom; topMargin: 12 }
            width: parent.width
            spacing: 8

            Caption { width: parent.width; Squeeze.room: width; height: 36; rank: "small"; text: "They stay until midnight, or until you ask for others."; horizontalAlignment: Text.AlignHCenter }
            Caption { id: freeQuestion; visible: false; text: "See three other footballers? Those whom you have not signed go away." }
            EvenRow {
                width: parent.width
                spacing: 12
                Paid { id: diamondRefreshBtn; picture: "Sprites/Mark/diamond"; label: qsTr("Send them out for %1 diamonds").arg(price) }
                Paid { id: coinRefreshBtn; icon: "paid"; label: qsTr("Send them out for %1 coins").arg(price) }
                Paid { id: moneyRefreshBtn; icon: "payments"; label: qsTr("Send them out for %1").arg(price) }
                ActionButton { id: normalRefreshBtn; kind: "plain"; text: "Free"; note: qsTr("%1 left today").arg(root.refreshesLeft); sound: "normal_btn_click" } // the arrow keys lead here first
            }
        }
    }
}
