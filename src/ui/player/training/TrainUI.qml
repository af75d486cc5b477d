import QtQuick
import Look

TabPage {
    id: root

    property bool hasClub: true // only a club has a ground to train on

    title: "Training"
    place: "training"
    dim: 0.86
    head: [
        Tally { id: userPointText; visible: root.hasClub; label: "Free points" },
        Chip { visible: !root.hasClub; height: 56; color: Theme.sunken; edge: 2; edgeColor: Theme.edge; textColor: Theme.textSoft; text: "No club" }
    ]

    Spoken { text: root.hasClub ? qsTr("Free points") + ": " + userPointText.text : qsTr("No club") }
    Card {
        id: routines
        anchors { left: parent.left; right: parent.right; top: parent.top; bottom: skill.top; bottomMargin: 12 }
        // What the colours of the pips mean.
        Row {
            id: legend
            x: 18; y: 8; height: 30
            spacing: 10
            Pips { anchors.verticalCenter: parent.verticalCenter; count: 1; reached: 1; size: 19; Accessible.ignored: true }
            Caption { height: parent.height; rank: "tiny"; text: "From your club" }
            Item { width: 14; height: 1 }
            Pips { anchors.verticalCenter: parent.verticalCenter; count: 1; added: 1; size: 19; Accessible.ignored: true }
            Caption { height: parent.height; rank: "tiny"; text: "Your points" }
        }
        ScrollArea {
            id: area
            // How much of the last row is seen.
            readonly property real last: (contentY + height) % (container.rowHeight + container.spacing)
            readonly property real cutBelow: last < container.rowHeight - 1 ? last : 0
            anchors { fill: parent; margins: 10; topMargin: 42 }
            Column {
                id: container
                // Rows that fit as a whole.
                readonly property int seen: Math.min(9, Math.floor((area.height + spacing) / (92 + spacing)))
                readonly property real rowHeight: Math.min(112, (area.height - (seen - 1) * spacing) / seen)
                width: parent.width
                spacing: 6
            }
        }
        Chip { id: tipsUI; anchors.centerIn: parent; height: 64; icon: "lock"; color: Theme.sunken; edge: 2; edgeColor: Theme.gold; textColor: Theme.gold }
    }

    // The course.
    Card {
        id: skill
        anchors { bottom: trainers.top; bottomMargin: 12 }
        width: parent.width; height: 126
        accent: Theme.good

        Touchable {
            id: skillBtn
            label: idleGo.visible ? qsTr("Courses") : skillNameText.text
            anchors.fill: parent
            Picture { id: skillIcon; visible: trainingGo.visible; x: 16; width: 84; height: 84; anchors.verticalCenter: parent.verticalCenter }
            Picture { visible: idleGo.visible; anchors.fill: skillIcon; picture: "Sprites/SkillIcon/Plus" }
            Column {
                id: trainingGo
                anchors { left: skillIcon.right; leftMargin: 16; right: parent.right; rightMargin: speedupBtn.visible ? 184 : 16; verticalCenter: parent.verticalCenter }
                Paragraph { id: skillNameText; font.bold: true; lineHeight: 0.9; horizontalAlignment: Text.AlignLeft }
                Row {
                    spacing: 8
                    Caption { rank: "small"; text: "Ends on" }
                    Caption { id: skillLeftTimeText; rank: "small"; font.bold: true; color: Theme.good }
                }
            }
            Column {
                id: idleGo
                anchors { left: skillIcon.right; leftMargin: 16; right: parent.right; rightMargin: 60; verticalCenter: parent.verticalCenter }
                Caption { width: parent.width; rank: "strong"; text: "Courses" }
                Caption { width: parent.width; rank: "small"; text: "One ability, over months" }
            }
            Icon { visible: idleGo.visible; anchors { right: parent.right; rightMargin: 16; verticalCenter: parent.verticalCenter } name: "chevron_right"; color: Theme.textSoft }
        }
        ActionButton {
            id: speedupBtn
            anchors { right: parent.right; rightMargin: 16; verticalCenter: parent.verticalCenter }
            width: 156
            text: "Faster"
        }
    }
    EvenRow {
        id: trainers
        anchors.bottom: parent.bottom
        width: parent.width; height: 128
        spacing: 12
        TrainerSlot { id: powerTrainer; gain: qsTr("stamina") }
        TrainerSlot { id: techTrainer; gain: qsTr("experience") }
    }
}
