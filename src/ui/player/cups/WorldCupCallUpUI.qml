import QtQuick
import Look

// He is in or he is not; the day of his first cap does not look like the day when nobody rang.
LargeDialog {
    id: root

    property bool isCalledUp: false

    accent: isCalledUp ? Theme.gold : Theme.worldCup
    title: isCalledUp ? "Your country calls" : "The national team"

    Item {
        width: parent.width; height: root.isCalledUp ? 300 : 132
        Picture { visible: root.isCalledUp; anchors.centerIn: parent; width: 420; height: 420; picture: "Sprites/Light/gold" }
        Picture { id: flag; anchors.centerIn: parent; width: root.isCalledUp ? 220 : 132; height: width }
    }
    Paragraph { id: desText; color: Theme.textSoft }
    Paragraph { id: callUpText; rank: "title"; font.pixelSize: root.isCalledUp ? 50 : Theme.title; color: root.isCalledUp ? Theme.gold : Theme.text }

    buttons: ActionButton { id: confirmBtn; text: "All right"; enterKey: true }
}
