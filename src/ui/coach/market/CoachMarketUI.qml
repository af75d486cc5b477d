import QtQuick
import Look

TabPage {
    id: root

    property int showType: 1 // 1 for sale, 2 found by the scouts, 3 on the way
    property string asset    // what the club can spend
    property string squad    // footballers of the club, and the most that it may have: "24/40"
    property bool isFull: false
    property int onSale: 0   // how many of the club's own footballers

    readonly property var empty: [
        qsTr("Nobody is for sale today. Come back next week."),
        qsTr("Your scouts have nobody for you. Send them out."),
        qsTr("Nobody comes, nobody goes.")
    ]

    title: "Market"
    place: "office"
    head: [
        Chip { icon: "savings"; text: root.asset; textColor: Theme.gold; color: Theme.sunken },
        Chip { icon: "groups"; text: root.squad; textColor: root.isFull ? Theme.lackingOnBlue : Theme.text; color: Theme.sunken }
    ]

    Tabs {
        id: tabs
        Tab { text: "For sale"; sound: "glory_switch" }
        Tab { text: "Scouts"; sound: "glory_switch" }
        Tab { text: "On the way"; sound: "glory_switch" }
    }
    Card {
        anchors { left: parent.left; right: parent.right; top: tabs.bottom; bottom: actions.top; topMargin: Theme.gap; bottomMargin: Theme.gap }

        Table {
            anchors { fill: parent; margins: 8 }
            head: MarketRow { id: head; heading: true }
            ListArea { id: list; anchors.fill: parent; spacing: 4 }
        }
        Picture { // fills the room below a short list
            readonly property real room: list.height - list.contentHeight - 24
            visible: root.showType === 3 && list.count > 0 && room > 150
            anchors { left: parent.left; right: parent.right; bottom: parent.bottom; margins: 14 }
            height: Math.min(room, 320)
            fillMode: Image.PreserveAspectCrop
            picture: visible ? root.club.replace("/ClubIcon/", "/DressingRoom/") : ""
        }
        Empty { id: emptyText; icon: "storefront"; text: root.empty[root.showType - 1] }
    }
    EvenRow {
        id: actions
        anchors.bottom: parent.bottom
        width: parent.width; height: 96

        ActionButton {
            id: sellBtn; height: 96; visible: root.showType === 1; kind: "plain"; icon: "sell"; text: "Sell footballers"
            note: root.onSale ? qsTr("%1 for sale").arg(root.onSale) : ""; enterKey: true
        }
        ActionButton { id: findBtn; height: 96; visible: root.showType === 2; icon: "travel_explore"; text: "Send out the scouts"; enterKey: true }
        ActionButton { id: otherBtn; height: 96; visible: root.showType === 3; kind: "plain"; icon: "sync_alt"; text: "Deals of other clubs"; enterKey: true }
    }
}
