import QtQuick
import Look

// Where money and coins come from.
LargeDialog {
    id: root

    property int count // small sponsors that are left today
    property string wait // until the next one; empty when there is no wait
    property string primaryAmount
    property string mediumAmount
    property string highAmount

    property string number // coins that the player wants to buy
    property string moneyCost
    property int used // coins that he has bought this week
    property int weeklyMax
    property string pricePerCoin
    property string refusal // why he cannot buy any: "week", "money"

    title: "Money"
    accent: Theme.gold
    speaker: "agent"
    keysBegin: tabs
    enterLeaves: !(tabs.selected === 0 ? primaryBtn : exchangeBtn).interactable

    VersusPurse { id: purse; height: 40; anchors.horizontalCenter: parent.horizontalCenter; interactable: false }
    Tabs {
        id: tabs
        Tab { text: "Sponsors"; icon: "handshake"; sound: "normal_btn_click" }
        Tab { text: "Exchange"; icon: "currency_exchange"; sound: "normal_btn_click" }
    }
    Column {
        visible: tabs.selected === 0
        width: parent.width
        spacing: 12

        Remedy {
            icon: "storefront"
            title: "The corner shop"
            gain: "+" + root.primaryAmount
            note: root.count > 0 ? qsTr("%1 of 5 left today, one every half hour").arg(root.count) : qsTr("That was all for today. They open tomorrow.")
            ActionButton {
                id: primaryBtn
                anchors.fill: parent
                text: root.wait || (root.count > 0 ? qsTr("Take it") : qsTr("Closed"))
                interactable: root.count > 0 && !root.wait
                enterKey: true
                sound: "normal_btn_click"
            }
        }
        Remedy {
            icon: "account_balance"
            color: Theme.league
            title: "The bank"
            gain: "+" + root.mediumAmount
            note: qsTr("Their name on the posts.")
            ActionButton { id: mediumBtn; anchors.fill: parent; kind: "plain"; picture: "Sprites/Mark/diamond"; label: qsTr("The bank, for %1 diamonds").arg(text); sound: "normal_btn_click" }
        }
        Remedy {
            icon: "paid"
            color: Theme.fair
            title: "The mint"
            gain: qsTr("+%1 coins").arg(root.highAmount)
            note: qsTr("Still warm.")
            ActionButton { id: highBtn; anchors.fill: parent; kind: "plain"; picture: "Sprites/Mark/diamond"; label: qsTr("The mint, for %1 diamonds").arg(text); sound: "normal_btn_click" }
        }
        Caption { id: bankQuestion; visible: false; text: qsTr("%1 from the bank for %2 diamonds?").arg(root.mediumAmount).arg(mediumBtn.text) }
        Caption { id: mintQuestion; visible: false; text: qsTr("%1 coins from the mint for %2 diamonds?").arg(root.highAmount).arg(highBtn.text) }
        Paragraph { rank: "small"; text: "Coins also come at the end of a season, or for money under “Exchange”. Each real day on which you play brings more diamonds." }
    }
    Column {
        visible: tabs.selected === 1
        width: parent.width
        spacing: 12

        Paragraph { text: qsTr("One coin costs %1. You also earn coins at the end of each season.").arg(root.pricePerCoin) }
        Row {
            anchors.horizontalCenter: parent.horizontalCenter
            spacing: 10
            ActionButton { id: minBtn; width: 140; kind: "plain"; text: qsTr("None", "coins"); interactable: !numberStepper.least; sound: "normal_btn_click" }
            Stepper { id: numberStepper; width: 316; text: root.number }
            ActionButton { id: maxBtn; width: 140; kind: "plain"; text: "Most"; interactable: !numberStepper.most; sound: "normal_btn_click" }
        }
        Fact { icon: "payments"; label: "You pay"; text: root.moneyCost }
        Fact { icon: "date_range"; label: "This week"; text: qsTr("%1 of %2").arg(root.used).arg(root.weeklyMax) }
        Paragraph {
            visible: root.refusal
            rank: "small"
            color: Theme.fair
            text: root.refusal === "week" ? qsTr("No more this week. The next one begins on Sunday.") : qsTr("You have too little money for a coin.")
        }
        Caption { id: exchangeQuestion; visible: false; text: qsTr("%1 for a single coin?|%1 for %n coins?", "", Number(root.number)).arg(root.moneyCost) }
        ActionButton {
            id: exchangeBtn; anchors.horizontalCenter: parent.horizontalCenter; width: 360; icon: "currency_exchange"
            text: qsTr("Exchange", "pay money for coins"); enterKey: true; sound: "normal_btn_click"
        }
    }
}
