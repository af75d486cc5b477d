import QtQuick
import Look

// Hangs from the upper edge for a moment, over whatever is open.
Overlay {
    level: "notices"
    exit: FadeOutTransition { duration: 0.1 }

    Card {
        id: popItem
        anchors { horizontalCenter: parent.horizontalCenter; top: parent.top; topMargin: 12 }
        width: 664; height: 124
        accent: Theme.gold

        Picture { id: icon; x: 16; width: 88; height: 88; anchors.verticalCenter: parent.verticalCenter }
        Column {
            anchors { left: icon.right; leftMargin: 16; right: pointText.left; rightMargin: 12; verticalCenter: parent.verticalCenter }
            spacing: 2
            Caption { id: nameText; width: parent.width; rank: "strong"; color: Theme.gold }
            Paragraph { id: desText; rank: "small"; horizontalAlignment: Text.AlignLeft; maximumLineCount: 2 }
        }
        Chip { id: pointText; anchors { right: parent.right; rightMargin: 16; verticalCenter: parent.verticalCenter } icon: "stars"; textColor: Theme.gold; color: Theme.sunken }
    }
}
