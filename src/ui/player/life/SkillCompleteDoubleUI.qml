import QtQuick
import Look

LargeDialog {
    level: "results"
    accent: Theme.gold
    picture: "Sprites/GameEventIcon/extra_training"

    Paragraph { text: "Twice as wise. Please do not tell the others how." }
    SkillResult { id: result }

    buttons: ActionButton { id: btn; text: "Well done"; enterKey: true }
}
