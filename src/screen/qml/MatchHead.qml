import QtQuick
import Look

// The match that a page or a card is about: two badges, and the score or the time between them.
Item {
    id: root

    property alias score: scoreText.text
    property alias note: noteText.text // below the score: the round, the minute
    property bool played: true
    property string own

    width: parent ? parent.width : 640
    implicitHeight: 196

    Column {
        width: (root.width - 190) / 2
        spacing: 10
        Picture { id: homeIcon; anchors.horizontalCenter: parent.horizontalCenter; width: 120; height: 120 }
        Paragraph { id: homeName; Squeeze.room: width; height: 60; color: root.own === "home" ? Theme.own : Theme.text; font.bold: true; lineHeight: 0.95; verticalAlignment: Text.AlignTop; maximumLineCount: 2 }
    }
    Column {
        anchors.horizontalCenter: parent.horizontalCenter
        y: 24; width: 190
        Caption {
            id: scoreText
            width: parent.width; height: 76
            rank: root.played ? "huge" : "title"
            horizontalAlignment: Text.AlignHCenter
        }
        Paragraph { id: noteText; rank: "small" }
    }
    Column {
        anchors.right: parent.right
        width: (root.width - 190) / 2
        spacing: 10
        Picture { id: awayIcon; anchors.horizontalCenter: parent.horizontalCenter; width: 120; height: 120 }
        Paragraph { id: awayName; Squeeze.room: width; height: 60; color: root.own === "away" ? Theme.own : Theme.text; font.bold: true; lineHeight: 0.95; verticalAlignment: Text.AlignTop; maximumLineCount: 2 }
    }
}
