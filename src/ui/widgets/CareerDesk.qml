import QtQuick
import Look

// Who is played, his money, and what he can ask for.
Column {
    id: root

    property bool free: false // he has no club
    property bool isOver: false // his career: there is no pay to come
    property bool isWanted: false // an offer waits for his answer
    property bool marksOffers: false // with a red point on their button while he is wanted
    property string payDay
    property alias figures: figures.data // what the page shows below his name
    readonly property string side: clubIcon.picture

    width: parent ? parent.width : 664
    spacing: 10

    Card {
        width: parent.width; height: figures.height > 0 ? 204 : 168

        Bust { id: portrait; side: clubIcon.picture }
        Column {
            anchors { left: portrait.right; leftMargin: 6; right: parent.right; rightMargin: 16; verticalCenter: parent.verticalCenter }

            Caption { id: nameText; width: parent.width; height: 48; rank: "title" }
            Row {
                width: parent.width
                spacing: 8
                Picture { id: clubIcon; width: 40; height: 40 }
                Caption { id: clubNameText; width: parent.width - (clubIcon.visible ? 48 : 0); Squeeze.room: width; height: 40; font.bold: true }
            }
            Row {
                visible: !root.isOver
                width: parent.width
                spacing: 8
                Caption { visible: !root.free; height: 32; rank: "small"; text: qsTr("Pay on %1:").arg(root.payDay) }
                Caption { visible: root.free; height: 32; rank: "small"; text: "No club, no pay" }
                Caption { id: weeklySalaryText; visible: !root.free; width: parent.width - x; Squeeze.room: width; height: 32; rank: "small"; font.bold: true; color: Theme.good }
            }
            Item { id: figures; width: parent.width; height: childrenRect.height }
        }
    }
    EvenRow {
        width: parent.width; height: Theme.touch
        spacing: 10

        Shortcut { id: payRiseBtn; icon: "trending_up"; text: "Pay rise"; sound: "normal_btn_click" }
        Shortcut { id: transferBtn; icon: "swap_horiz"; text: "Transfer"; sound: "normal_btn_click" }
        Shortcut { id: talkBtn; icon: "call"; text: "Offers"; news: root.marksOffers && root.isWanted; sound: "normal_btn_click" }
        Shortcut { id: summaryBtn; icon: "history_edu"; text: qsTr("Record", "what a footballer or coach has achieved"); sound: "normal_btn_click" }
        Shortcut { id: returnBtn; icon: "meeting_room"; text: "Careers"; sound: "normal_btn_click" }
    }
    Card {
        width: parent.width; height: 100

        EvenRow {
            anchors { fill: parent; margins: 8 }
            Figure { id: coinText; label: "Money"; color: Theme.gold }
            Figure { id: weeklyIncomeText; label: "Pay a week"; color: Theme.good }
            Figure { id: weeklyExpensesText; label: "Trainer costs" }
        }
    }
}
