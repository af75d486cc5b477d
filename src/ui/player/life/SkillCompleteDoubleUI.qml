import QtQuick
import Look

LargeDialog {
    id: root

    property string himself

    level: "results"
    accent: Theme.gold

    Snapshot { place: "training"; sight: 0.3; thing: "extra_training"; himself: root.himself }
    Paragraph { text: "Twice as wise. Please do not tell the others how." }
    SkillResult { id: result }

    buttons: ActionButton { id: btn; text: "Well done"; enterKey: true }
}
