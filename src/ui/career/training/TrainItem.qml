import QtQuick
import Look

// A routine training. Its levels are first those of the club, then his own.
Item {
    id: root

    property alias odd: stripe.odd
    property string abilities

    width: parent ? parent.width : 640
    height: parent && parent.rowHeight ? parent.rowHeight : 92

    Stripe { id: stripe; anchors.fill: parent }
    Plate { id: backAnim; anchors.fill: parent; radius: 12; color: "#50FFC83D"; opacity: 0 }
    Caption {
        id: nameText
        anchors { left: parent.left; leftMargin: 14; right: progressList.left; rightMargin: 10; top: parent.verticalCenter; topMargin: -39 }
        height: 40
        rank: "strong"
    }
    Pips {
        id: progressList
        anchors { right: delBtn.left; rightMargin: 6; verticalCenter: nameText.verticalCenter }
        count: 6
        size: 24
    }
    Caption {
        anchors { left: nameText.left; right: delBtn.left; rightMargin: 6; top: nameText.bottom }
        height: 36
        rank: "small"
        text: root.abilities || "A little of everything"
    }
    IconButton {
        id: delBtn
        anchors { right: addBtn.left; rightMargin: -8; verticalCenter: parent.verticalCenter }
        icon: "remove"
        label: qsTr("Less: %1").arg(nameText.text)
        sound: ""
    }
    IconButton {
        id: addBtn
        anchors { right: parent.right; verticalCenter: parent.verticalCenter }
        icon: "add"
        label: qsTr("More: %1").arg(nameText.text)
        color: Theme.good
        sound: ""
    }
}
