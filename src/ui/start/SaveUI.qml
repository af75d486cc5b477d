import QtQuick
import Look

StartPage {
    id: root

    title: "Your careers"

    component Line: Fact { height: facts.height / 6 }

    Card {
        id: info
        width: parent.width; height: Math.min((enterBtn.y - 2 * Theme.gap) * 0.53, 720)
        accent: Theme.gold

        Item {
            id: head
            y: 2; width: parent.width; height: Math.min(parent.height * 0.4, 240) // the name needs room beside the portrait
            Bust { id: portrait; side: clubIcon.visible ? clubIcon.picture : "" }
        }
        Column {
            anchors { left: head.left; leftMargin: portrait.width + Theme.gap; right: head.right; rightMargin: Theme.inner; verticalCenter: head.verticalCenter }
            spacing: 4

            Caption { id: nameText; width: parent.width; rank: "title"; spoken: [text, clubNameText.text, ageText.text].filter(Boolean).join(", ") }
            Item {
                width: parent.width; height: 52
                Picture { id: clubIcon; width: visible ? 48 : 0; height: 48; anchors.verticalCenter: parent.verticalCenter }
                ClubName { id: clubNameText; maximumLineCount: 1; anchors { left: clubIcon.right; leftMargin: clubIcon.visible ? 10 : 0; right: parent.right } height: parent.height; color: Theme.textSoft }
            }
        }
        Column {
            id: facts
            anchors { top: head.bottom; topMargin: 8; bottom: parent.bottom; bottomMargin: 12 }
            x: Theme.inner; width: 292
            Line { id: nationalText; label: "Country"; wraps: true }
            Line { id: fansText; label: "Fans" }
            Line { id: ageText; label: "Age" }
            Line { id: coinText; label: "Money" }
            Line { id: abilityText; label: "Ability levels" }
            Line { id: honorText; label: "Honours"; textFormat: Text.StyledText }
            Line { id: bornDateText; label: "Begun on"; last: true }
        }
        PropertyGraph { id: polygon; anchors { left: facts.right; leftMargin: 28; right: parent.right; rightMargin: 16; top: facts.top; bottom: facts.bottom } }
    }
    ListArea {
        id: osa
        anchors { left: parent.left; right: parent.right; top: info.bottom; bottom: enterBtn.top; topMargin: Theme.gap; bottomMargin: Theme.gap }
    }
    ActionButton {
        id: deleteBtn
        anchors.bottom: parent.bottom
        width: 112; height: 100
        kind: "plain"
        icon: "delete"
        label: "Delete this career"
    }
    ActionButton {
        id: enterBtn
        anchors { left: deleteBtn.right; leftMargin: Theme.gap; right: parent.right; bottom: parent.bottom }
        height: 100
        rank: "title"
        text: "Play on"
        enterKey: true
        sound: "start_btn"
    }
}
