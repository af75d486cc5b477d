import QtQuick
import Look

TabPage {
    id: root

    property bool hasClub: true

    place: "stadium"

    Item {
        visible: root.hasClub
        anchors.fill: parent

        ClubCard { id: clubCard }

        EvenRow {
            id: buttons
            anchors { top: clubCard.bottom; topMargin: 10 }
            width: parent.width; height: Theme.touch
            spacing: 10

            Shortcut { id: rankBtn; icon: "leaderboard"; text: "Table"; sound: "normal_btn_click" }
            Shortcut { id: clRankBtn; icon: "emoji_events"; text: "Continental"; color: Theme.continental; sound: "normal_btn_click" }
            Shortcut { id: wclRankBtn; icon: "public"; text: "World Cup"; color: Theme.worldCup; sound: "normal_btn_click" }
            Shortcut { id: listBtn; icon: "groups"; text: "Squad"; sound: "normal_btn_click" }
            Shortcut { id: matchBtn; icon: "calendar_today"; text: "All matches"; sound: "normal_btn_click" }
        }

        // Who plays for it, line by line.
        Card {
            id: squad
            anchors { top: buttons.bottom; topMargin: 10 }
            width: parent.width; height: 124

            component Line: Column {
                property alias label: name.text
                property alias text: count.text
                Caption { id: name; width: parent.width; rank: "tiny"; horizontalAlignment: Text.AlignHCenter }
                Caption { id: count; width: parent.width; font.bold: true; horizontalAlignment: Text.AlignHCenter }
            }

            Row {
                x: 20; y: 8
                spacing: 10
                Icon { width: 32; height: 40; name: "copyright"; size: 28; color: Theme.gold }
                Caption { height: 40; color: Theme.textSoft; text: "Captain" }
                Caption { id: captainText; width: 400; height: 40; font.bold: true }
            }
            EvenRow {
                x: 12; y: 52
                width: parent.width - 2 * x
                Line { id: forwardText; label: "Forwards" }
                Line { id: midfieldText; label: "Midfielders" }
                Line { id: backText; label: "Defenders" }
                Line { id: goalkeeperText; label: "Goalkeepers" }
            }
        }

        Card {
            anchors { top: squad.bottom; topMargin: 10; bottom: parent.bottom }
            width: parent.width

            Heading { id: heading; x: 20; y: 4; width: parent.width - 2 * x; text: "This season" }
            ListArea {
                id: list
                anchors { left: parent.left; right: parent.right; top: heading.bottom; bottom: parent.bottom; margins: 8; topMargin: 4 }
                spacing: 2
            }
            Empty { id: emptyText; icon: "event"; text: "The fixtures have not been drawn yet" }
        }
    }
    Empty { visible: !root.hasClub; icon: "shield"; text: "You have no club. Somewhere a shirt is waiting." }
}
