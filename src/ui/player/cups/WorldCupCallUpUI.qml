import QtQuick
import Look

LargeDialog {
    accent: Theme.worldCup
    title: "The national team"

    Picture { id: flag; anchors.horizontalCenter: parent.horizontalCenter; width: 132; height: 132 }
    Paragraph { id: desText; color: Theme.textSoft }
    Paragraph { id: callUpText; rank: "title" }

    buttons: ActionButton { id: confirmBtn; text: "All right"; enterKey: true }
}
