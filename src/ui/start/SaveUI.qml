import QtQuick
import Look

StartPage {
    id: root

    title: "Your careers"

    Card {
        id: info
        width: parent.width; height: 392
        accent: Theme.gold

        Picture { id: portrait; x: Theme.inner; y: 20; width: 112; height: 112 }
        Caption { id: nameText; anchors { left: portrait.right; leftMargin: 20; right: parent.right; rightMargin: Theme.inner } y: 20; height: 52; rank: "title" }
        Picture { id: clubIcon; anchors { left: nameText.left; top: nameText.bottom } width: visible ? 48 : 0; height: 48 }
        Caption { id: clubNameText; anchors { left: clubIcon.right; leftMargin: clubIcon.visible ? 10 : 0; right: nameText.right; verticalCenter: clubIcon.verticalCenter } color: Theme.textSoft }
        Column {
            id: facts
            x: Theme.inner; y: 144; width: 320
            Fact { id: nationalText; height: 38; label: "Country" }
            Fact { id: fansText; height: 38; label: "Fans" }
            Fact { id: ageText; height: 38; label: "Age" }
            Fact { id: coinText; height: 38; label: "Money" }
            Fact { id: abilityText; height: 38; label: "Ability" }
            Fact { id: honorText; height: 38; label: "Honours"; textFormat: Text.StyledText }
            Fact { id: bornDateText; height: 38; label: "Begun on" }
        }
        PropertyGraph { id: polygon; anchors { left: facts.right; leftMargin: 12; right: parent.right; top: facts.top; bottom: parent.bottom; bottomMargin: 8 } }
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
