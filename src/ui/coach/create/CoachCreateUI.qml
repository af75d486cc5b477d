import QtQuick
import Look

StartPage {
    id: root

    title: "A new coach"
    beside: footballerBtn

    Row {
        id: nameRow
        width: parent.width
        spacing: 12
        InputBox { id: nameInputField; width: parent.width - rdNameBtn.width - 12; placeholder: "Name on the office door"; maximumLength: 24 }
        IconButton { id: rdNameBtn; icon: "casino"; label: "Another name"; sound: "" }
    }
    Spoken { text: rdNameBtn.activeFocus ? nameInputField.text : "" }
    Choice {
        id: portraits
        anchors { top: nameRow.bottom; topMargin: 8 }
        width: parent.width; height: 124
        Row {
            spacing: 16
            Repeater {
                model: 5
                PictureChoice { required property int index; picture: "Sprites/Portrait/" + (index + 101); label: qsTr("Face %1").arg(index + 1) }
            }
        }
    }
    NationalChoice { id: nationalGroup; anchors { top: portraits.bottom; topMargin: 4 } }

    // The new coach's portrait, in high windows.
    Picture {
        id: hero
        z: -1 // the light around him stays behind the flags
        // 486: the height of the rows below.
        readonly property real spare: createBtn.y - nationalGroup.y - nationalGroup.height - 486
        readonly property real room: spare * 0.7
        visible: room > 130
        anchors { horizontalCenter: parent.horizontalCenter; bottom: gifts.top; bottomMargin: -4 }
        width: Math.min(room, 380); height: width
        picture: visible ? "Sprites/Bust/" + (portraits.selected + 101) : ""
        Picture { z: -1; anchors.centerIn: parent; width: parent.width * 1.6; height: width; picture: hero.visible ? "Sprites/Light/gold" : "" }
    }

    // The abilities and formations with which the coach begins.
    Card {
        id: gifts
        anchors { top: nationalGroup.bottom; topMargin: hero.visible ? hero.height : 8 }
        width: parent.width; height: createBtn.y - 18 - y

        Column {
            id: abilities
            readonly property real itemHeight: (parent.height - 124) / 6
            anchors { top: parent.top; left: parent.left; right: parent.right; margins: 8; leftMargin: 20; rightMargin: 20 }
        }
        Row {
            id: formations
            anchors { left: parent.left; leftMargin: 20; bottom: parent.bottom; bottomMargin: 12 }
            height: 88
            spacing: 12
        }
        IconButton {
            id: diceBtn
            anchors { right: parent.right; rightMargin: 12; bottom: parent.bottom; bottomMargin: 12 }
            icon: "casino"
            label: "Other abilities"
            sound: ""
        }
        ActionButton {
            id: footballerBtn
            parent: root
            anchors { right: parent.right; rightMargin: Theme.margin; top: parent.top; topMargin: 10 }
            slim: true
            kind: "plain"
            text: "Former player"
            label: "One of your retired footballers"
        }
    }
    ActionButton {
        id: createBtn
        anchors.bottom: parent.bottom
        width: parent.width; height: 100
        rank: "title"
        text: "Become a coach"
        enterKey: true; binding: true
        sound: ""
    }
}
