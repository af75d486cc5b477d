import QtQuick
import Look

ResultSheet {
    id: root

    property string side // the club's badge
    property bool hasLed: true // the club has played in this competition since he came
    readonly property real spare: Math.max(0, height - 1080) // a taller page shows larger pictures

    place: "stage"

    Card {
        id: habits
        width: parent.width; height: 168 + root.spare * 0.08
        accent: Theme.gold

        Colours { id: colours; side: root.side; width: 200 }
        Picture { id: portrait; anchors { right: parent.right; rightMargin: 2; bottom: parent.bottom; bottomMargin: 2 } width: Math.min(parent.height - 12, 186); height: width }
        Picture { id: formationIcon; x: 16; anchors.verticalCenter: parent.verticalCenter; width: 144; height: width }
        Column {
            x: root.hasLed ? formationIcon.width + 40 : 24; anchors.verticalCenter: parent.verticalCenter
            width: parent.width - x - colours.width
            spacing: 4
            Caption { rank: "small"; text: "Played most" }
            Paragraph { id: tacticText; rank: "title"; lineHeight: 0.95; horizontalAlignment: Text.AlignLeft }
            Caption { id: levelText; font.bold: true; color: Theme.gold }
        }
    }
    Caption { id: present; visible: root.hasLed; anchors { top: habits.bottom; topMargin: 6 } width: parent.width; height: 30; rank: "small"; horizontalAlignment: Text.AlignHCenter; text: "Nearly always there" }
    Row {
        id: regulars
        visible: root.hasLed
        anchors { top: present.bottom; topMargin: 4 }
        width: parent.width; height: 186 + root.spare * 0.3
        spacing: 10
    }
    ListCard {
        list: abilities
        anchors { left: parent.left; right: parent.right; top: root.hasLed ? regulars.bottom : habits.bottom; topMargin: 12; bottom: parent.bottom }
        Table {
            anchors.fill: parent
            head: AbilityGrowthRow { heading: true }
            ListArea { id: abilities; anchors.fill: parent; spacing: 2; most: 1.34 }
        }
    }
}
