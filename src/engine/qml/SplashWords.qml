import QtQuick
import Look

// What a great moment says, at the lower end of its picture. One that has several faces brings one of these for each.
Column {
    property alias title: titleText.text
    property alias text: line.text
    property alias note: noteText.text // a date, a name

    anchors { left: parent.left; right: parent.right; bottom: parent.bottom; margins: 48; bottomMargin: parent.height * 0.07 }
    spacing: 20

    Paragraph { id: titleText; rank: "huge"; lineHeight: 0.95 }
    Paragraph { id: noteText; visible: text; rank: "title"; color: Theme.gold }
    Paragraph { id: line; rank: "strong"; font.bold: false; color: Theme.textSoft }
    Item { width: 1; height: 12 }
    Caption { anchors.horizontalCenter: parent.horizontalCenter; rank: "small"; text: "Touch to go on" }
}
