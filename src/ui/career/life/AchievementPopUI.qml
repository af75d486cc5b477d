import QtQuick
import Look

// Hangs from the upper edge of any screen for a moment.
Overlay {
    id: root

    level: "notices"
    readonly property string notice: nameText.text ? nameText.text + ", " + desText.text : ""

    Accessible.name: notice
    exit: FadeOutTransition { duration: 0.1 }

    Spoken { text: root.notice }
    Card {
        id: popItem
        y: -radius; width: parent.width; height: Math.max(164, words.height + 28) + radius
        lit: true

        Shadow { z: -1 }
        // Keeps presses from the buttons that the card hides; but not at first, because a hasty press was meant for them.
        MouseArea { id: cover; anchors.fill: parent }
        Rectangle { anchors.bottom: parent.bottom; x: parent.radius; width: parent.width - 2 * x; height: 5; radius: 2.5; color: Theme.gold }
        Item {
            anchors { fill: parent; topMargin: parent.radius }

            Picture { id: icon; x: 28; width: 120; height: 120; anchors.verticalCenter: parent.verticalCenter }
            Column {
                id: words
                anchors { left: icon.right; leftMargin: 20; right: pointText.left; rightMargin: 12; verticalCenter: parent.verticalCenter }
                spacing: 4
                Paragraph { id: nameText; rank: "strong"; color: Theme.gold; horizontalAlignment: Text.AlignLeft; maximumLineCount: 2 }
                Paragraph { id: desText; rank: "small"; horizontalAlignment: Text.AlignLeft }
            }
            Chip { id: pointText; anchors { right: parent.right; rightMargin: 28; verticalCenter: parent.verticalCenter } icon: "stars"; textColor: Theme.gold; color: Theme.sunken }
        }
    }
}
