import QtQuick
import Look

// One footballer of the auctions, and the next bid.
Dialog {
    id: root

    property string refusal // why the player cannot bid: "leads", "full", "coins"
    property string squadFull // what to do then
    property string coins // that the player can spend
    property string price // of the next bid
    property int step // from one to the next

    title: "Auction"
    accent: Theme.versus

    VersusScountPlayerItem {
        id: player
        width: parent.width; height: 240
        Row {
            spacing: 10
            Caption { id: previewEndTimeText; height: Theme.touch; rank: "title" }
            Caption { height: Theme.touch; text: qsTr("left", "time that remains"); color: Theme.textSoft }
        }
    }
    Column {
        width: parent.width

        Fact { id: previewPlayerPrice; icon: "sell"; label: "Valued at" }
        Fact { id: previewCurClubInfo; icon: "trending_up"; label: "Highest bid" }
        Item {
            width: parent.width; height: leader.visible ? 64 : 0
            Picture { id: previewCurClubIcon; x: -4; anchors.verticalCenter: parent.verticalCenter; width: 52; height: 52 }
            Caption {
                id: leader
                visible: text
                anchors { left: previewCurClubIcon.right; leftMargin: 12; right: parent.right }
                height: parent.height
                font.bold: true
                color: root.refusal === "leads" ? Theme.own : Theme.text
            }
        }
    }
    Paragraph {
        rank: "small"
        text: qsTr("Each bid is one coin higher. After a bid in the last minute the auction goes on for another minute.|Each bid is %n coins higher. After a bid in the last minute the auction goes on for another minute.", "", root.step)
    }
    Paragraph {
        rank: "small"
        text: root.refusal === "leads" ? qsTr("Your bid is the highest. It cannot be taken back. Wait until the time is up.")
            : root.refusal === "full" ? root.squadFull
            : root.refusal === "coins" ? qsTr("Coins you can spend: %1.").arg(root.coins)
                                       : qsTr("Coins you can spend: %1. A bid cannot be taken back: it stands until somebody bids more.").arg(root.coins)
    }

    buttons: [
        ActionButton { id: sponsorBtn; kind: "plain"; visible: root.refusal === "coins"; text: "Get coins"; sound: "normal_btn_click" },
        ActionButton { id: previewAuctionBtn; icon: "gavel"; text: qsTr("Bid %1 coins").arg(root.price); interactable: !root.refusal; enterKey: true; sound: "normal_btn_click" }
    ]
}
