import QtQuick
import Look

// His club, his money, and what he can ask for.
Column {
    id: root

    property bool free: false // he has no club

    width: parent ? parent.width : 664
    spacing: 10

    Card {
        width: parent.width; height: 104

        Colours { id: colours; side: clubIcon.picture }
        Row {
            anchors { fill: parent; leftMargin: 18; rightMargin: colours.visible ? colours.width + 8 : 18 }
            spacing: 16

            Picture { id: clubIcon; anchors.verticalCenter: parent.verticalCenter; width: 76; height: 76 }
            Column {
                anchors.verticalCenter: parent.verticalCenter
                width: parent.width - (clubIcon.visible ? 92 : 0)

                Caption { id: clubNameText; width: parent.width; height: 44; rank: "title" }
                Row {
                    spacing: 8
                    Caption { visible: !root.free; height: 32; rank: "small"; text: "Your contract:" }
                    Caption { visible: root.free; height: 32; rank: "small"; text: "Between clubs, paid in compliments" }
                    Caption { id: weeklySalaryText; visible: !root.free; height: 32; rank: "small"; font.bold: true; color: Theme.good }
                }
            }
        }
    }
    EvenRow {
        width: parent.width; height: Theme.touch
        spacing: 10

        Shortcut { id: payRiseBtn; icon: "trending_up"; text: "Pay rise"; sound: "normal_btn_click" }
        Shortcut { id: transferBtn; icon: "swap_horiz"; text: "Transfer"; sound: "normal_btn_click" }
        Shortcut { id: talkBtn; icon: "call"; text: "Offers"; sound: "normal_btn_click" }
        Shortcut { id: summaryBtn; icon: "history_edu"; text: "Your record"; sound: "normal_btn_click" }
        Shortcut { id: returnBtn; icon: "meeting_room"; text: "Careers"; sound: "normal_btn_click" }
    }
    Card {
        width: parent.width; height: 100

        EvenRow {
            anchors { fill: parent; margins: 8 }
            Figure { id: coinText; label: "Bank"; color: Theme.gold }
            Figure { id: weeklyIncomeText; label: "Income a week"; color: Theme.good }
            Figure { id: weeklyExpensesText; label: "Trainers a week" }
        }
    }
}
