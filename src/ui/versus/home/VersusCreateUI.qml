import QtQuick
import Look

StartPage {
    id: root

    title: "A new club"

    Card {
        id: card
        width: parent.width; height: 148

        Colours { id: colours; atStart: true; side: clubIcon.picture }
        Picture { id: clubIcon; x: 22; anchors.verticalCenter: parent.verticalCenter; width: 108; height: 108 }
        InputBox {
            id: nameInputField
            anchors { left: colours.right; leftMargin: 12; right: rdNameBtn.left; rightMargin: 8; verticalCenter: parent.verticalCenter }
            placeholder: "Name of the club"
            maximumLength: 24
        }
        IconButton { id: rdNameBtn; anchors { right: parent.right; rightMargin: 12; verticalCenter: parent.verticalCenter } icon: "casino"; label: "Another name"; sound: "" }
    }
    Spoken { text: rdNameBtn.activeFocus ? nameInputField.text : "" }
    NationalChoice { id: nationalGroup; ofClub: true; anchors { top: card.bottom; topMargin: 8 } }
    ServicePlace { id: place; founds: true; anchors { top: nationalGroup.bottom; topMargin: 8 } }
    ServiceNote {
        id: serviceNote
        anchors { top: place.bottom; topMargin: silent ? 8 : 0 }
        text: "The service does not answer. Wait here: when it is back you can found your club."
    }
    Card {
        anchors { top: serviceNote.bottom; topMargin: 8; bottom: createBtn.top; bottomMargin: 16 }
        width: parent.width
        ListArea { id: clubScroll; anchors { fill: parent; margins: 8 } spacing: 0 }
    }
    ActionButton {
        id: createBtn
        anchors.bottom: parent.bottom
        width: parent.width; height: 100
        rank: "title"
        text: "Found the club"
        enterKey: true; binding: true
        sound: "normal_btn_click"
    }
}
