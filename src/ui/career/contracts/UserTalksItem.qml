import QtQuick
import Look

// An offer of a club: when it came, and what it pays.
Item {
    id: root

    property alias odd: stripe.odd
    property bool isMore: false // than he has now

    width: parent ? parent.width : 640
    height: Math.max(contentText.implicitHeight + 68, 104)

    Stripe { id: stripe; anchors.fill: parent }
    Plate { visible: btn.interactable; x: 2; y: 12; width: 6; height: parent.height - 24; radius: 3; color: Theme.gold }
    Picture { id: clubIcon; x: 18; width: 68; height: 68; anchors.verticalCenter: parent.verticalCenter }
    Column {
        anchors { left: clubIcon.right; leftMargin: 14; right: btn.left; rightMargin: 12; verticalCenter: parent.verticalCenter }
        spacing: 4
        Row {
            spacing: 12
            Caption { id: dateTime; height: 30; rank: "tiny" }
            Caption { id: salaryText; height: 30; rank: "small"; font.bold: true; color: root.isMore ? Theme.own : Theme.text }
        }
        Paragraph { id: contentText; rank: "small"; color: Theme.text; horizontalAlignment: Text.AlignLeft }
    }
    ActionButton {
        id: btn
        anchors { right: parent.right; rightMargin: 12; verticalCenter: parent.verticalCenter }
        width: 130; height: Theme.touch; slim: true
        kind: "plain"
    }
}
