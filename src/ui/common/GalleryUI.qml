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
        Tab { text: "Season" }
        Tab { text: "Match" }
        Tab { text: "Squad" }
        Tab { text: "People" }
        Tab { text: "Parts" }
    }

    // A card with a club, and a table with its head.
    Item {
        id: clubPage
        anchors { fill: parent; topMargin: 104 }

        Card {
            id: clubCard
            width: parent.width; height: 164

            Colours { side: badge.picture }
            Picture { id: badge; x: Theme.inner; y: Theme.inner; width: 112; height: 112; picture: "Sprites/ClubIcon/101104" }
            Caption {
                id: name
                anchors { left: badge.right; leftMargin: 20; right: parent.right; rightMargin: 180; top: badge.top }
                height: 52
                rank: "title"
                text: "Saint Orme"
            }
            Caption { anchors { left: name.left; top: name.bottom } rank: "small"; text: "4th in the First Division" }
            Row {
                anchors { left: name.left; bottom: badge.bottom }
                spacing: 6
                Repeater {
                    model: [393, 393, 395, 394, 393]
                    Picture { required property int modelData; width: 26; height: 26; picture: "Sprites/VersusImg/img_" + modelData }
                }
            }
        }
        Card {
            anchors { left: parent.left; right: parent.right; top: clubCard.bottom; bottom: nextBtn.top }
            anchors { topMargin: Theme.gap; bottomMargin: Theme.gap }

            Table {
                anchors { fill: parent; margins: 12 }
                head: GalleryRow { id: tableHead; heading: true; sortedBy: "points" }
                ListArea { id: table; anchors.fill: parent }
            }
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

    // Blocks for matches and footballers.
    ScrollArea {
        id: matchPage
        anchors { fill: parent; topMargin: 104 }

        Sheet {
            accent: Theme.continental
            MatchHead { id: match; note: "Quarter-final"; own: "home" }
            Duel { label: "Possession"; home: "58%"; away: "42%"; part: 0.58 }
            Duel { label: "Shots"; home: "14"; away: "9"; part: 14 / 23 }
        }
        Sheet {
            spacing: 8
            MatchLine { id: result }
            MatchLine { id: other; odd: true }
            MatchLine { id: fixture }
        }
        EvenRow {
            width: parent.width
            spacing: Theme.gap
            Repeater {
                model: [["18", "Goals"], ["7", "Assists"], ["7.8", "Rating"], ["64%", "Form"]]
                Card {
                    required property var modelData
                    height: 110
                    Figure { anchors.centerIn: parent; text: parent.modelData[0]; label: parent.modelData[1] }
                }
            }
        }
        Sheet {
            Heading { text: "Contract" }
            Fact { label: "Salary"; text: "12,400 a week" }
            Fact { label: "Until"; text: "June 2029" }
            Fact { label: "Opinion of the board"; text: "Delighted"; color: Theme.good; last: true }
        }
    }

    // A line-up whose cards can be moved.
    Item {
        id: squadPage
        anchors { fill: parent; topMargin: 104 }

        LineUpEditor { id: lineUp; anchors.fill: parent }
    }

    // Lists with faces, and people who speak in dialogs.
    ScrollArea {
        id: peoplePage
        anchors { fill: parent; topMargin: 104 }

        Card {
            width: parent.width; height: 2 * 330 + 96

            Table {
                anchors { fill: parent; margins: 12; bottomMargin: parent.height * 0.56 }
                head: SquadRow { heading: true }
                ListArea { id: men; anchors.fill: parent; spacing: 2 }
            }
            Table {
                anchors { fill: parent; margins: 12; topMargin: parent.height * 0.44 }
                head: RankingRow { heading: true; what: "Goals" }
                ListArea { id: scorers; anchors.fill: parent; spacing: 2 }
            }
        }
        Item { width: 1; height: 60 }
        Card {
            width: parent.width; height: 88
            Speaker { who: "agent"; scale: 0.4; transformOrigin: Item.Bottom; x: 0; z: -1 }
            Speaker { who: "doctor"; scale: 0.4; transformOrigin: Item.Bottom; x: 180; z: -1 }
            Speaker { who: "board"; scale: 0.4; transformOrigin: Item.Bottom; x: 360; z: -1 }
            Paragraph { height: parent.height; text: "Dialog { speaker: \"agent\" }" }
        }
    }

    ScrollArea {
        id: partsPage
        anchors { fill: parent; topMargin: 104 }

        Heading { text: "Buttons"; icon: "touch_app" }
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
            spacing: 20
            ActionButton { text: "900"; picture: "Sprites/Mark/diamond"; lacking: true }
            IconButton { icon: "arrow_back"; label: "Back" }
            IconButton { icon: "help" }
            IconButton { icon: "mail"; news: true }
        }
        EvenRow {
            width: parent.width; height: Theme.touch
            spacing: 10
            Shortcut { icon: "leaderboard"; text: "Rankings" }
            Shortcut { icon: "military_tech"; text: "Achievements"; news: true }
            Shortcut { icon: "settings"; text: "Settings" }
        }
        Heading { text: "Choices"; icon: "tune" }
        Row {
            spacing: 24
            OnOff { label: "Music"; on: true; anchors.verticalCenter: parent.verticalCenter }
            OnOff { label: "Sound"; anchors.verticalCenter: parent.verticalCenter }
            Stepper { text: "12,000" }
        }
        Row {
            spacing: 12
            InputBox { width: 352; placeholder: "Name of your club" }
            SelectBox { id: tactic }
        }
        Pager { text: "Season 2027/28"; last: true }
        Choice {
            width: parent.width; height: 120
            selected: 1
            Row {
                spacing: 8
                Repeater {
                    model: [1, 2, 3, 4, 5]
                    PictureChoice { required property int modelData; picture: "Sprites/Portrait/" + modelData; label: "Portrait " + modelData }
                }
            }
        }
        Heading { text: "Values"; icon: "bar_chart" }
        Gauge { label: "Shooting"; text: "Lv 34"; fill: 0.62; behind: 0.8 }
        Row {
            spacing: 24
            Pips { count: 6; reached: 3; added: 1; anchors.verticalCenter: parent.verticalCenter }
            Chip { text: "League"; textColor: Theme.ink; color: Theme.league }
            Chip { text: "Cup"; textColor: Theme.ink; color: Theme.continental }
            Chip { text: "World Cup"; textColor: Theme.ink; color: Theme.worldCup }
        }
        Tally { label: "Won"; text: "5"; total: 17 }
        Card {
            width: parent.width; height: 420
            accent: Theme.continental
            PropertyGraph { id: graph; anchors { fill: parent; margins: Theme.gap } }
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
