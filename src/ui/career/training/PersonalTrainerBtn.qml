import QtQuick
import Look

// A trainer for hire: what he improves, and his pay.
Card {
    id: root

    property bool hired: false
    property bool power: false
    property bool tactics: false

    width: parent ? parent.width : 616
    height: descText.y + descText.height + 16
    accent: hired ? Theme.own : "transparent"

    Picture { id: iconBack; x: 16; y: 16; width: 96; height: 128 }
    Picture { id: icon; anchors { horizontalCenter: iconBack.horizontalCenter; bottom: iconBack.bottom; bottomMargin: 5 } width: 92; height: 92 }
    Column {
        anchors { left: iconBack.right; leftMargin: 16; right: hireBtn.left; rightMargin: 12; verticalCenter: iconBack.verticalCenter }
        spacing: 2
        Caption { id: nameText; width: parent.width; rank: "strong" }
        Row {
            spacing: 6
            Caption { id: rateText; font.bold: true; color: Theme.good }
            Caption { text: root.power ? qsTr("stamina") : root.tactics ? qsTr("your tactics") : qsTr("experience") }
        }
        Caption {
            id: costText
            property bool lacking: false
            width: parent.width
            font.bold: true
            color: lacking ? Theme.lackingOnBlue : Theme.text
        }
    }
    ActionButton {
        id: hireBtn
        anchors { right: parent.right; rightMargin: 16; verticalCenter: iconBack.verticalCenter }
        width: 184
        kind: root.hired ? "plain" : "main"
        text: root.hired ? qsTr("At work") : qsTr("Hire")
        label: text + ": " + nameText.text
    }
    Paragraph {
        id: descText
        x: 16; y: 154; width: parent.width - 2 * x
        rank: "small"
        horizontalAlignment: Text.AlignLeft
    }
}
