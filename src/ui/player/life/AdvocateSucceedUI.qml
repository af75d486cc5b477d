import QtQuick
import Look

LargeDialog {
    id: root

    property string himself

    title: "You are famous now"
    accent: Theme.gold

    Snapshot { height: 300; place: "stage"; thing: "photo"; himself: root.himself }
    Paragraph { id: result; rank: "huge"; color: Theme.gold }
    Paragraph { id: contentText; text: "They paid, and you smiled." }

    buttons: ActionButton { id: confirmBtn; text: "All right"; enterKey: true }
}
