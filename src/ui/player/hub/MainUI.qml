import QtQuick
import Look

HubPage {
    id: root

    property bool isHurt: false
    property bool isBanned: false
    property bool isTired: false // he lacks the stamina for a match
    property bool isRetired: false
    readonly property real besideDoctor: words - (treatBtn.visible ? 84 : 0)

    isDense: isBanned
    turn {
        weekWords: ["No match this week. Train, sleep, answer your mail.", "No match this week. The grass needs the rest more than you do.",
                    "Nobody to beat this week, except the laundry.", "No match. Your boots have asked for a few days off.",
                    "No match. Hold the button down, and the weeks go by themselves.", "No match this week. Your mother has heard, and is cooking.",
                    "No match this week. Somewhere a referee is being nice to people.", "A week off. Your legs voted for it, two to nothing."]
        farewellWords: qsTr("Your knees have asked for a word. They say that it was a good career.")
        farewell: qsTr("Retire")
        rebirthWords: qsTr("You are retired. Your heir begins with a part of your abilities. The calendar goes back to your first season.")
        rebirth: qsTr("Start a new footballer")
    }

    // An injury or a ban, and how long it lasts.
    component Trouble: Item {
        id: trouble
        property alias icon: symbol.name
        property alias label: name.text
        property alias text: value.text
        property real room: width
        property bool isNarrow: false // the time stands below the name
        width: parent.width; height: 52
        Icon { id: symbol; height: parent.height; size: 32; color: Theme.poor }
        Caption { id: name; x: 44; height: trouble.isNarrow ? 30 : parent.height; spoken: text + ": " + value.text }
        Caption {
            id: value
            x: trouble.isNarrow ? name.x : name.x + name.width + 10
            y: trouble.isNarrow ? name.height : 0
            width: trouble.room - x; height: parent.height - y
            rank: trouble.isNarrow ? "tiny" : "body"
            font.bold: true
            color: Theme.poor
            Accessible.ignored: true
        }
    }

    troubles: [
        Item {
            width: parent.width; height: root.isBanned ? 52 : 72
            Row {
                visible: !root.isHurt && !root.isBanned
                height: parent.height
                spacing: 12
                Icon {
                    height: parent.height
                    name: root.isRetired ? "weekend" : root.isTired ? "battery_alert" : "check_circle"
                    size: 32
                    color: root.isRetired ? Theme.textSoft : root.isTired ? Theme.poor : Theme.good
                }
                Caption { height: parent.height; text: root.isRetired ? qsTr("Retired") : root.isTired ? qsTr("Exhausted") : qsTr("Fit to play") }
            }
            Trouble {
                id: injuryText; visible: root.isHurt; anchors.verticalCenter: parent.verticalCenter; icon: "personal_injury"
                label: "Injured"; isNarrow: true; room: root.besideDoctor
            }
            IconButton {
                id: treatBtn
                // with a ban below the injury it stands between both, clear of the button above
                anchors { right: parent.right; rightMargin: -8; verticalCenter: parent.verticalCenter; verticalCenterOffset: root.isBanned ? 24 : 0 }
                icon: "medical_services"
                label: "See the doctor"
                color: Theme.gold
                sound: "main_btn_switch"
            }
        },
        Trouble { id: matchText; visible: root.isBanned; icon: "block"; label: "Banned"; isNarrow: treatBtn.visible; room: root.besideDoctor }
    ]
    shortcuts: [
        Shortcut { id: shopBtn; icon: "local_pharmacy"; text: "Shop" },
        Shortcut { id: advocateBtn; icon: "handshake"; text: "Adverts" },
        Shortcut { id: achievementBtn; icon: "military_tech"; text: "Achievements"; part: 1.3 },
        Shortcut { id: wclRankBtn; icon: "leaderboard"; text: "Rankings" },
        Shortcut { id: setBtn; icon: "settings"; text: "Settings" },
        Shortcut { id: devBtn; icon: "build"; text: "Developer" }
    ]
}
