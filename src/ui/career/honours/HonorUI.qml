import QtQuick
import Look

TabPage {
    id: root

    property bool hasCountry: true // coaches win none with a national team

    title: "Honours"
    place: "locker_room"
    dim: 0.92
    head: Tally { id: gainText; label: qsTr("Won", "honours") }

    Tabs {
        id: tabs
        Tab { text: "Yours"; icon: "person"; sound: "glory_switch" }
        Tab { text: "Club"; icon: "shield"; sound: "glory_switch" }
        Tab { text: qsTr("Country", "honours"); icon: "flag"; sound: "glory_switch" }
    }
    Paragraph {
        id: note
        anchors { top: tabs.bottom; topMargin: 14 }
        rank: "small"
        text: tabs.selected === 2 && !root.hasCountry ? qsTr("Club coaches win no World Cups. So your boots live here.")
            : tabs.selected === 2 ? qsTr("One cup, every four years. Bring a strong shelf.")
            : tabs.selected === 1 ? qsTr("Won with your friends, polished by the kit man.")
                                  : qsTr("For you alone. Your mother has cleared the sideboard.")
    }
    ListArea { id: newHonorScroll; spacing: 14; most: 1.9; anchors { fill: parent; topMargin: tabs.height + note.height + 32; bottomMargin: 8 } }
}
