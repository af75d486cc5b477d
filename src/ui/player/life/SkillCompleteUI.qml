import QtQuick
import Look

LargeDialog {
    id: root

    property string himself

    level: "results"
    accent: Theme.good

    air: Confetti { anchors.fill: parent }
    Snapshot {
        place: "training"
        sight: 0.3
        himself: root.himself
        Picture { id: skillIconImage; anchors { right: parent.right; rightMargin: 28; verticalCenter: parent.verticalCenter } width: 190; height: 190 }
    }
    Paragraph { text: "The course is over, and now your feet know something that you do not." }
    SkillResult { id: result }
    Paragraph { rank: "small"; text: "Spend some diamonds, and the experience counts twice." }

    buttons: [
        ActionButton { id: diamondBtn; kind: "plain"; picture: "Sprites/Mark/diamond"; label: "Double the experience for diamonds"; sound: "" },
        ActionButton { id: btn; text: "Well done"; enterKey: true }
    ]
}
