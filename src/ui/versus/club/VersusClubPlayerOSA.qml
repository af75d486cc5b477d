import QtQuick
import Look

// A footballer of the squad as he is now. A touch opens his card.
Touchable {
    id: root

    property bool heading: false
    property bool odd: false
    property string growth // "up", "best", "down"
    property int yellowCards
    property bool banned: false
    property int injury: 1 // InjuryType

    width: parent ? parent.width : 640
    height: heading ? 40 : Theme.rowHeight(root, 88)
    interactable: !heading

    TableRow {
        anchors.fill: parent
        heading: root.heading
        odd: root.odd
        spacing: 6

        Face { id: face }
        NameCell { id: nameText; title: "Footballer" }
        Item {
            width: 34; height: parent ? parent.height : 88
            Rectangle {
                visible: root.yellowCards > 1 && !root.banned; x: 4; anchors { verticalCenter: parent.verticalCenter; verticalCenterOffset: -5 }
                width: 18; height: 26; radius: 3; color: Theme.gold; border.color: Theme.ink
            }
            Rectangle {
                visible: root.yellowCards > 0; x: 10; anchors.verticalCenter: parent.verticalCenter; width: 18; height: 26; radius: 3
                color: root.banned ? Theme.low : Theme.gold; border.color: Theme.ink
            }
        }
        Item {
            readonly property TableRow line: parent ? parent.line : null
            width: 40; height: parent ? parent.height : 88
            Cell { visible: root.heading; x: -56; width: 90; title: "Form"; horizontalAlignment: Text.AlignRight } // nothing stands above the cards
            Picture { id: arrow; visible: root.injury === 1 && !root.banned && !root.heading; anchors.centerIn: parent; width: 38; height: 38 }
            Icon { visible: root.injury !== 1 && !root.heading; anchors.centerIn: parent; name: "personal_injury"; size: 36; color: root.injury === 3 ? Theme.poor : Theme.fair }
            Icon { visible: root.banned && root.injury === 1; anchors.centerIn: parent; name: "block"; size: 36; color: Theme.poor }
        }
        Cell { id: powerText; title: "Stamina"; width: 90 }
        Cell { id: abilityText; title: "Strength"; width: 90; rank: "strong" }
        Item {
            readonly property TableRow line: parent ? parent.line : null
            width: 44; height: parent ? parent.height : 88
            Cell { visible: root.heading; width: 54; title: "Age" }
            Icon {
                anchors.centerIn: parent
                name: root.growth === "best" ? "star" : root.growth === "down" ? "arrow_downward" : root.growth ? "arrow_upward" : ""
                size: 26
                color: root.growth === "best" ? Theme.gold : root.growth === "down" ? Theme.poor : Theme.good
            }
        }
    }
}
