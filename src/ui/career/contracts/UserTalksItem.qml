import QtQuick
import Look

// An offer of a club: when it came, and what it pays.
Item {
    id: root

    property alias odd: stripe.odd
    property bool isMore: false // than he has now

    width: parent ? parent.width : 640
    height: Math.max(contentText.implicitHeight + 72, 116)

    Stripe { id: stripe; anchors.fill: parent }
    Colours { atStart: true; width: 128; side: clubIcon.picture; opacity: btn.interactable ? 1 : 0.45 }
    Picture { id: clubIcon; x: 10; width: 72; height: 72; anchors.verticalCenter: parent.verticalCenter }
    Column {
        anchors { left: clubIcon.right; leftMargin: 46; right: btn.left; rightMargin: 12; verticalCenter: parent.verticalCenter }
        spacing: 4
        Row {
            spacing: 14
            Caption { id: salaryText; height: 38; rank: "strong"; color: root.isMore ? Theme.own : Theme.text }
            Caption { id: dateTime; height: 40; rank: "tiny" }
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
