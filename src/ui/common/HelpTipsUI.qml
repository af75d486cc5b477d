import QtQuick
import Look

Dialog {
    level: "dialogs"
    accent: Theme.worldCup
    onlyTells: true
    speaker: "groundsman"

    Paragraph {
        id: contentText
        horizontalAlignment: Text.AlignLeft
    }
}
