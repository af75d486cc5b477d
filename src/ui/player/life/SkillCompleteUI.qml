import QtQuick
import Look

LargeDialog {
    id: root

    property string himself
    property int skill: 0 // chooses the words

    level: "results"
    accent: Theme.good

    air: Confetti { anchors.fill: parent }
    Snapshot {
        place: "training"
        sight: 0.3
        himself: root.himself
        Picture { id: skillIconImage; anchors { right: parent.right; rightMargin: 28; verticalCenter: parent.verticalCenter } width: 190; height: 190 }
    }
    Paragraph {
        readonly property var words: ["The course is over, and now your feet know something that you do not.",
                                      "The course is over. The ball has noticed.",
                                      "The course is over. You got a certificate and a sandwich.",
                                      "The course is over, and your old self would like a word with you.",
                                      "The course is over. The teacher has learnt something, too."]
        text: Theme.oneOf(words, root.skill)
    }
    SkillResult { id: result }
    Paragraph { rank: "small"; text: "Spend some diamonds, and the experience counts twice." }

    buttons: [
        ActionButton { id: diamondBtn; kind: "plain"; picture: "Sprites/Mark/diamond"; label: "Double the experience for diamonds"; sound: "" },
        ActionButton { id: btn; text: "Well done"; enterKey: true }
    ]
}
