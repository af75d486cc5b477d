import QtQuick
import Look

// A footballer in his club's squad.
TableRow {
    id: root

    property bool captain: false
    property string role

    // Only a coach sees the condition of his men.
    property bool condition: false
    property int cards: 0
    property bool banned: false
    property string fitAgain // the day, while he is injured
    property int stamina // 200 is full
    property string sold // and the day when he leaves

    height: heading ? 36 : Theme.rowHeight(root, 72)
    spacing: 6

    Cell { id: numberText; title: "No."; width: 40; rank: "strong" }
    Face {
        id: face
        Picture { visible: root.captain && root.condition; x: parent.width - 28; y: parent.height - 22; width: 28; height: 28; picture: "Sprites/Mark/captain" }
    }
    NameCell {
        id: nameText
        title: "Footballer"
        note: root.sold ? root.sold : root.fitAgain ? qsTr("Injured till %1").arg(root.fitAgain) : root.role
    }
    Chip { visible: root.captain && !root.condition; anchors.verticalCenter: parent.verticalCenter; text: qsTr("C", "captain"); color: Theme.gold; textColor: Theme.ink }
    Item {
        width: 50; height: parent.height

        component Card: Picture { y: parent.height / 2 + 9; width: 17; height: 23 } // below the letters of the position
        Picture {
            id: positionIcon; width: 46; height: 46; anchors.verticalCenter: parent.verticalCenter
            Accessible.ignored: !root.condition || root.heading; Accessible.role: Accessible.Graphic; Accessible.name: root.role
        }
        Card { visible: root.cards > 1 && !root.banned; x: 34; picture: "Sprites/Battle/yellow" }
        Card { visible: root.cards > 0; x: 42; picture: root.banned ? "Sprites/Battle/red" : "Sprites/Battle/yellow" }
        Icon { visible: root.fitAgain; x: 32; y: parent.height / 2 - 30; name: "personal_injury"; size: 30; color: Theme.poor }
    }
    Item {
        readonly property TableRow line: root
        visible: root.condition
        width: 58; height: parent.height
        Cell { visible: root.heading; x: -38; width: 94; title: "Strength" }
        Cell { id: abilityText; visible: !root.heading; width: parent.width; rank: "strong" }
    }
    Cell { id: powerText; visible: root.condition; title: "Stamina"; width: 90; color: root.heading ? Theme.textSoft : root.stamina < 60 ? Theme.poor : Theme.text }
    Item {
        readonly property TableRow line: root
        visible: root.condition
        width: 50; height: parent.height
        Cell { visible: root.heading; width: 66; title: "Form" }
        Picture { id: arrow; visible: !root.heading; width: 34; height: 34; anchors.centerIn: parent }
    }
}
