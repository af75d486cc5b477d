import QtQuick
import Look

// The club's answer to a request for more pay.
LargeDialog {
    id: root

    property bool success: false

    accent: success ? Theme.good : Theme.poor
    speaker: "board"

    Paragraph { id: salaryText; visible: root.success; rank: "title"; color: Theme.good }
    Paragraph {
        text: root.success ? qsTr("They said yes before you had finished. Next time you will begin higher.")
                           : qsTr("They laughed, kindly, and gave you a club pen.")
    }

    buttons: ActionButton { id: confirmBtn; text: "All right"; enterKey: true }
}
