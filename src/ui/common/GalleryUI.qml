import QtQuick
import Look

TabPage {
    id: root

    title: "Club"
    place: "stadium"
    head: [
        Chip { icon: "diamond"; text: "240"; textColor: Theme.gold; color: Theme.sunken },
        Chip { icon: "payments"; text: "1.2M"; color: Theme.sunken }
    ]

    Tabs {
        id: tabs
        Tab { text: "Season"; icon: "emoji_events" }
        Tab { text: "Parts"; icon: "widgets" }
    }

    Item {
        id: clubPage
        anchors { fill: parent; topMargin: 88 }

        Card {
            id: clubCard
            width: parent.width; height: 208
            accent: Theme.league

            Picture { id: badge; x: Theme.inner; y: Theme.inner; width: 112; height: 112; picture: "Sprites/ClubIcon/101104" }
            Caption { id: name; anchors { left: badge.right; leftMargin: 20; right: parent.right; top: badge.top }
                      height: 52; rank: "title"; text: "Saint Orme" }
            Caption { anchors { left: name.left; top: name.bottom } rank: "small"; text: "4th in the First Division" }
            Row {
                anchors { left: name.left; bottom: badge.bottom }
                spacing: 6
                Repeater {
                    model: [393, 393, 395, 394, 393]
                    Picture { required property int modelData; width: 26; height: 26; picture: "Sprites/VersusImg/img_" + modelData }
                }
            }
            FillBar { anchors { left: parent.left; right: parent.right; bottom: parent.bottom; margins: Theme.inner } fill: 0.72; behind: 0.85 }
        }
        Card {
            anchors { left: parent.left; right: parent.right; top: clubCard.bottom; bottom: nextBtn.top; topMargin: Theme.gap; bottomMargin: Theme.gap }
            ListArea { id: table; anchors { fill: parent; margins: 12 } }
        }
        ActionButton {
            id: nextBtn
            anchors.bottom: parent.bottom
            width: parent.width; height: 104
            icon: "sports_soccer"
            text: "Play next match"
            enterKey: true
        }
    }

    ScrollArea {
        id: partsPage
        anchors { fill: parent; topMargin: 88 }

        Row {
            spacing: 8
            Repeater {
                model: [["18", "Goals"], ["7", "Assists"], ["7.8", "Rating"], ["64%", "Form"]]
                Card {
                    required property var modelData
                    width: 158; height: 110
                    Figure { anchors.centerIn: parent; text: parent.modelData[0]; label: parent.modelData[1] }
                }
            }
        }
        Row {
            spacing: 12
            ActionButton { text: "Main" }
            ActionButton { text: "Plain"; kind: "plain" }
            ActionButton { text: "Good"; kind: "good" }
        }
        Row {
            spacing: 12
            ActionButton { text: "Danger"; kind: "danger"; icon: "delete" }
            ActionButton { text: "Off"; interactable: false }
            ActionButton { text: "30"; picture: "Sprites/Mark/diamond" }
        }
        Row {
            spacing: 12
            Chip { text: "League"; color: Theme.league }
            Chip { text: "Cup"; color: Theme.continental }
            Chip { text: "World cup"; color: Theme.worldCup }
            Chip { text: "Versus"; color: Theme.versus }
        }
        Row {
            spacing: 24
            OnOff { on: true }
            OnOff { }
            IconButton { icon: "arrow_back" }
            IconButton { icon: "help" }
        }
        Row {
            spacing: 12
            InputBox { width: 352; placeholder: "Name of your club" }
            SelectBox { id: tactic; height: 80 }
        }
        Card {
            width: parent.width; height: 420
            accent: Theme.continental
            Radar { anchors { fill: parent; margins: 40 } values: [0.8, 0.6, 0.7, 0.35, 0.9, 0.55]; color: Theme.gold; webColor: Theme.edge }
        }
        Paragraph { text: "Text in every script: Καλημέρα · Добрый день · สวัสดี · 你好 · こんにちは · مرحبا · नमस्ते" }
    }

    NavBar {
        parent: root
        NavTab { icon: "home"; text: "Home" }
        NavTab { icon: "person"; text: "Profile" }
        NavTab { icon: "fitness_center"; text: "Training"; news: true }
        NavTab { icon: "shield"; text: "Club"; on: true }
        NavTab { icon: "emoji_events"; text: "Honours" }
    }
}
