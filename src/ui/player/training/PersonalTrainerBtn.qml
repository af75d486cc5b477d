import QtQuick
import Look

// Somebody who wants the job: what he is good for, and what he asks for it.
Card {
    id: root

    property bool hired: false
    property bool power: false

    width: parent ? parent.width : 616
    height: Math.max(words.height, 162) + 102
    accent: hired ? Theme.own : "transparent"

    Picture { id: iconBack; x: 16; y: 16; width: 120; height: 160 }
    Picture { id: icon; anchors { horizontalCenter: iconBack.horizontalCenter; bottom: iconBack.bottom; bottomMargin: 6 } width: 116; height: 116 }
    Column {
        id: words
        anchors { left: iconBack.right; leftMargin: 16; right: parent.right; rightMargin: 16 }
        y: 14
        spacing: 2
        Caption { id: nameText; width: parent.width; rank: "strong" }
        Row {
            spacing: 6
            Caption { id: rateText; font.bold: true; color: Theme.good }
            Caption { text: root.power ? "recovery" : "progress" }
        }
        Paragraph { id: descText; rank: "small"; horizontalAlignment: Text.AlignLeft }
    }
    Caption {
        id: costText
        property bool lacking: false
        anchors { left: parent.left; leftMargin: 20; right: hireBtn.left; rightMargin: 12; verticalCenter: hireBtn.verticalCenter }
        font.bold: true
        color: lacking ? Theme.relegated : Theme.text
    }
    ActionButton {
        id: hireBtn
        anchors { right: parent.right; rightMargin: 14; bottom: parent.bottom; bottomMargin: 10 }
        width: 240; height: 80
        kind: root.hired ? "plain" : "good"
        text: root.hired ? "Hire again" : "Hire"
        label: text + ": " + nameText.text
    }
}
