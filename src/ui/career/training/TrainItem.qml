import QtQuick
import Look

// A routine training. Its pips are the club's levels first, then those that the footballer has added.
Item {
    id: root

    property alias odd: stripe.odd
    property string abilities

    width: parent ? parent.width : 640
    height: parent && parent.rowHeight ? parent.rowHeight : 92

    Spoken { text: delBtn.activeFocus || addBtn.activeFocus ? progressList.spoken : "" }
    Stripe { id: stripe; anchors.fill: parent }
    Plate { id: backAnim; anchors.fill: parent; radius: 12; color: "#50FFC83D"; opacity: 0 }
    Picture { id: icon; x: 8; width: 70; height: 70; anchors.verticalCenter: parent.verticalCenter }
    Caption {
        id: nameText
        anchors { left: icon.right; leftMargin: 8; right: progressList.left; rightMargin: 10; top: parent.verticalCenter; topMargin: abilitiesText.lineCount > 1 ? -45 : -39 }
        height: abilitiesText.lineCount > 1 ? 36 : 40
        Squeeze.room: width
        font.bold: true
    }
    Pips {
        id: progressList
        anchors { right: delBtn.left; rightMargin: 6; verticalCenter: nameText.verticalCenter }
        count: 6
        spoken: nameText.text + ": " + (reached + added) + " / " + count
        size: 19; spacing: 5
    }
    Caption {
        id: abilitiesText // a goalkeeper's school has six
        anchors { left: nameText.left; right: delBtn.left; rightMargin: 6; top: nameText.bottom }
        height: lineCount > 1 ? 54 : 36
        rank: "small"
        wrapMode: Text.Wrap; maximumLineCount: 2; lineHeight: 0.84
        Squeeze.room: width
        text: root.abilities || qsTr("A little of everything")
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
