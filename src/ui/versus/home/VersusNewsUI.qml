import QtQuick
import Look

ResultSheet {
    id: root

    property int rounds
    property int climbed // places in the table

    competition: "versus"
    title: "In the meantime"
    note: qsTr("%n round was played|%n rounds were played", "", rounds)
    buttonText: "What comes next?"

    Card {
        id: figures
        width: parent.width; height: 116
        accent: Theme.versus

        Colours { id: colours; atStart: true; width: 136; side: clubIcon.picture }
        Picture { id: clubIcon; x: 14; anchors.verticalCenter: parent.verticalCenter; width: 84; height: 84 }
        EvenRow {
            anchors { left: colours.right; right: parent.right; top: parent.top; bottom: parent.bottom; topMargin: 16; bottomMargin: 16; rightMargin: 10 }
            Item {
                height: parent.height
                Figure { id: rankText; x: arrow.visible ? 28 : 0; width: parent.width - 2 * x; label: "Rank"; color: root.climbed > 0 ? Theme.good : root.climbed < 0 ? Theme.poor : Theme.text }
                Icon {
                    id: arrow
                    visible: root.climbed !== 0
                    x: (parent.width + rankText.numberWidth) / 2 - 10; height: 50 // the symbol has empty sides
                    name: root.climbed > 0 ? "arrow_drop_up" : "arrow_drop_down"
                    size: 52
                    color: rankText.color
                }
            }
            Figure { id: pointsText; label: "Points won" }
            Figure { id: moneyText; label: "Money earned"; color: Theme.good }
        }
    }
    Card {
        anchors { top: figures.bottom; topMargin: 10; bottom: hurt.visible ? hurt.top : parent.bottom; bottomMargin: hurt.visible ? 10 : 0 }
        width: parent.width
        ListArea { id: matches; anchors { fill: parent; margins: 8 } spacing: 4 }
    }
    Card {
        id: hurt
        visible: hurtText.text
        anchors.bottom: parent.bottom
        width: parent.width; height: hurtText.height + 62
        Icon { x: 16; height: parent.height; name: "person_off"; size: 40; color: Theme.poor }
        Caption { x: 72; y: 12; width: parent.width - x - 16; height: 32; rank: "small"; text: "Injured or banned" }
        Paragraph { id: hurtText; x: 72; y: 46; width: parent.width - x - 16; horizontalAlignment: Text.AlignLeft }
    }
}
