import QtQuick
import Look

// The player's club in its season: its place, its squad, its matches, and buttons to all tables.
TabPage {
    id: root

    property alias shortcuts: buttons.data
    property alias squad: squadPlace.data // below the captain
    property alias besideCaptain: besideCaptain.data

    property bool hasClub: true

    Accessible.name: qsTr("Club")
    place: "stadium"
    club: clubCard.side

    Item {
        visible: root.hasClub
        anchors.fill: parent

        ClubCard { id: clubCard }

        EvenRow {
            id: buttons
            anchors { top: clubCard.bottom; topMargin: 10 }
            width: parent.width; height: Theme.touch
            spacing: 10
        }

        Card {
            id: squad
            anchors { top: buttons.bottom; topMargin: 10 }
            width: parent.width; height: squadPlace.y + squadPlace.childrenRect.height + 8

            Row {
                x: 20; y: 8
                spacing: 10
                Picture { id: captainFace; width: 40; height: 40 }
                Caption { height: 40; color: Theme.textSoft; text: "Captain" }
                Caption { id: captainText; width: 400 - besideCaptain.width; Squeeze.room: width; height: 40; font.bold: true }
            }
            Row { id: besideCaptain; anchors { right: parent.right; rightMargin: 20 } y: 8; height: 40; spacing: 10 }
            Item { id: squadPlace; x: 8; y: 52; width: parent.width - 2 * x }
        }

        Card {
            anchors { top: squad.bottom; topMargin: 10; bottom: parent.bottom }
            width: parent.width

            Heading { id: heading; visible: parent.height > 180; x: 20; y: 4; width: parent.width - 2 * x; text: "This season" }
            ListArea {
                id: list
                anchors { left: parent.left; right: parent.right; top: heading.visible ? heading.bottom : parent.top; bottom: parent.bottom; margins: 8; topMargin: 4 }
                spacing: 2
            }
            Empty { id: emptyText; icon: "event"; text: "The fixtures have not been drawn yet" }
        }
    }
    Empty { visible: !root.hasClub; icon: "shield"; text: "You have no club. Somewhere a kettle is on." }
}
