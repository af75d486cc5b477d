import QtQuick
import Look

ListPanel {
    title: "Name and badge"
    accent: Theme.versus

    Item {
        id: card
        width: parent.width; height: 124
        Picture { id: clubIcon; width: 116; height: 116; anchors.verticalCenter: parent.verticalCenter }
        InputBox {
            id: nameInputField
            anchors { left: clubIcon.right; leftMargin: 12; right: rdNameBtn.left; rightMargin: 4; verticalCenter: parent.verticalCenter }
            placeholder: "Name of the club"
            maximumLength: 24
        }
        IconButton { id: rdNameBtn; anchors { right: parent.right; verticalCenter: parent.verticalCenter } icon: "casino"; label: "Another name"; sound: "" }
    }
    ListArea { id: clubScroll; anchors { left: parent.left; right: parent.right; top: card.bottom; topMargin: 8; bottom: confirmBtn.top; bottomMargin: 12 } spacing: 0 }
    ActionButton {
        id: confirmBtn
        property int price
        anchors { bottom: parent.bottom; horizontalCenter: parent.horizontalCenter }
        width: 360
        icon: "paid"
        text: qsTr("Change for %1").arg(price)
        enterKey: true; binding: true // Enter on a badge must not pay
    }
}
