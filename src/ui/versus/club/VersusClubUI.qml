import QtQuick
import Look

TabPage {
    id: root

    property bool hasSeason: false
    property bool hasPlayed: false
    property bool isLost: false // neither the service nor this device has the season
    property int formation
    property string season // its first and its last day
    property bool first: true // the club has no earlier season
    property bool last: true // it has no later one
    property string results // pictures of the last five results, the oldest first

    Accessible.name: qsTr("Club")
    place: "stadium"
    club: clubIcon.picture

    Card {
        id: head
        width: parent.width; height: 244
        lit: true

        Colours { id: colours; width: 190; side: clubIcon.picture }
        Picture { id: clubIcon; x: 20; y: 18; width: 96; height: 96 }
        Column {
            anchors { left: clubIcon.right; leftMargin: 16; right: colours.left; rightMargin: -20; verticalCenter: clubIcon.verticalCenter }
            Caption { id: clubName; width: parent.width; height: 50; rank: "title"; color: Theme.own }
            Row {
                spacing: 8
                Caption { height: 36; rank: "small"; text: "Squad worth" }
                Caption { id: clubValue; height: 36; font.bold: true; color: Theme.good }
            }
        }
        Row {
            x: 20; y: 120; height: 36
            spacing: 14
            Caption { id: rankText; visible: text; height: parent.height; rank: "strong"; color: Theme.gold }
            Caption { id: winDrawLost; height: parent.height; rank: "small"; font.bold: true; color: Theme.text }
            Row {
                anchors.verticalCenter: parent.verticalCenter
                spacing: 6
                Repeater {
                    model: root.results ? root.results.split(" ") : []
                    Picture { required property string modelData; width: 28; height: 28; picture: "Sprites/VersusImg/" + modelData }
                }
            }
        }
        Pager {
            id: seasons; anchors.bottom: parent.bottom; x: 6; width: colours.x + 6
            text: root.isLost ? qsTr("Lost season") : root.season || qsTr("No season yet"); first: root.first; last: root.last
        }
    }
    EvenRow {
        id: shortcuts
        anchors { top: head.bottom; topMargin: 10 }
        width: parent.width; height: Theme.touch
        spacing: 10

        Shortcut { id: squadBtn; icon: "groups"; text: "Squad"; sound: "normal_btn_click" }
        Shortcut { id: legendBtn; icon: "stars"; text: "Legends"; sound: "normal_btn_click" }
        Shortcut { id: scheduleBtn; icon: "calendar_today"; text: "All matches"; sound: "normal_btn_click" }
    }
    Tabs {
        id: tabs
        anchors { top: shortcuts.bottom; topMargin: 10 }
        Tab { text: "Season"; sound: "normal_btn_click" }
        Tab { text: qsTr("Matches", "a page"); sound: "normal_btn_click" }
        Tab {
            id: honorTab
            property bool news: false
            text: "Honours"
            sound: "normal_btn_click"
            Badge { visible: honorTab.news; anchors { right: parent.right; top: parent.top; margins: 8 } }
        }
    }
    Item {
        id: page
        anchors { left: parent.left; right: parent.right; top: tabs.bottom; topMargin: 10; bottom: parent.bottom }

        ScrollArea {
            visible: tabs.selected === 0
            anchors.fill: parent
            spacing: 10

            Sheet {
                EvenRow {
                    width: parent.width
                    Figure { id: goals; label: "Goals" }
                    Figure { id: goalsLost; label: "Conceded" }
                    Figure { id: assists; label: "Assists" }
                    Figure { id: steals; label: "Tackles" }
                }
                EvenRow {
                    width: parent.width
                    Figure { id: zeroKeeper; label: "Clean sheets" }
                    Figure { id: yellowCards; label: "Yellow cards"; color: Theme.gold }
                    Figure { id: redCards; label: "Red cards"; color: Theme.poor }
                }
                Touchable {
                    id: usageBtn
                    width: parent.width; height: Theme.touch
                    interactable: root.hasPlayed
                    label: "Formations and tactics"
                    sound: "normal_btn_click"

                    Row {
                        anchors.verticalCenter: parent.verticalCenter
                        spacing: 16
                        Picture { id: formationIcon; width: 64; height: 64 }
                        Caption { visible: root.hasPlayed; height: 64; color: Theme.textSoft; text: "Played most" }
                        Caption { id: tacticName; height: 64; font.bold: true }
                    }
                    Icon { visible: root.hasPlayed; anchors.right: parent.right; height: parent.height; name: "chevron_right"; size: 36; color: Theme.textSoft }
                }
            }
            Sheet {
                visible: root.hasPlayed
                spacing: 14

                component Best: Column {
                    id: best
                    property alias title: heading.text
                    default property alias rows: men.data
                    spacing: 2
                    Heading { id: heading }
                    Column { id: men; width: parent.width }
                    Caption { visible: men.height === 0; color: Theme.textSoft; text: "–" }
                }
                EvenRow {
                    width: parent.width
                    spacing: 20
                    Best { title: "Goals"; Column { id: goalRows; width: parent.width } }
                    Best { title: "Assists"; Column { id: assistRows; width: parent.width } }
                }
                EvenRow {
                    width: parent.width
                    spacing: 20
                    Best { title: "Tackles"; Column { id: stealRows; width: parent.width } }
                    Best { title: "Clean sheets"; Column { id: keeperRows; width: parent.width } }
                }
                Best { width: parent.width; title: "Matches"; Column { id: playedRows; width: parent.width } }
            }
            Card {
                visible: !root.hasPlayed
                width: parent.width; height: Math.min(page.height, 300)
                Empty {
                    icon: "sports_soccer"
                    text: root.isLost ? qsTr("The service has lost this season. Your club keeps what it has won.")
                        : root.hasSeason ? qsTr("No match has been played yet. The grass is in excellent shape.")
                        : qsTr("Your club has not played a season yet.")
                }
            }
        }
        Card {
            visible: tabs.selected === 1
            anchors.fill: parent
            ListArea { id: fixtures; anchors { fill: parent; margins: 8 } spacing: 2 }
            Empty { visible: !root.hasSeason; icon: "event"; text: root.isLost ? qsTr("The service has lost this season and its matches.") : qsTr("The fixtures come with your first season") }
        }
        ListArea { id: honorScroll; visible: tabs.selected === 2; anchors.fill: parent; spacing: 14 }
    }
}
