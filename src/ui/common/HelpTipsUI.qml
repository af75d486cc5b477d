import QtQuick
import Look

Dialog {
    level: "dialogs"
    accent: Theme.worldCup
    onlyTells: true

    Paragraph {
        id: contentText
        horizontalAlignment: Text.AlignLeft
    }
}
