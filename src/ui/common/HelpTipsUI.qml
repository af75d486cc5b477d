import QtQuick
import Look

Dialog {
    level: "dialogs"
    accent: Theme.worldCup

    Paragraph {
        id: contentText
        horizontalAlignment: Text.AlignLeft
    }
}
