import QtQuick
import Look

// An offer: the club, its target and its pay.
Item {
    id: root

    property alias odd: stripe.odd
    property bool isMore: false  // more than the present pay
    property string standing     // the club's division, and its place there
    property string target       // the season target of its board; empty for some clubs
    property string strength     // its rank in strength among its rivals; empty if unknown
    property int rivals: 0
    property string until        // when it has to be answered; empty once it is settled

    width: parent ? parent.width : 640
    height: contentText.y + contentText.height + 10

    Stripe { id: stripe; anchors.fill: parent }
    Colours { id: colours; atStart: true; side: clubIcon.picture; x: 0; y: 0; width: 150; height: 128 }
    Picture { id: clubIcon; x: 12; y: 22; width: 84; height: 84 }

    Column {
        anchors { left: colours.right; leftMargin: 12; right: btn.left; rightMargin: 10 }
        y: 12
        Caption { id: nameText; width: parent.width - 26; Squeeze.room: width; height: 40; font.bold: true } // leaves room for the pay
        Caption { width: parent.width; Squeeze.room: width; height: 32; rank: "small"; text: root.standing }
        Caption { visible: root.target; width: parent.width; Squeeze.room: width; height: 36; rank: "small"; text: qsTr("Target: %1").arg(root.target); color: Theme.gold }
        Caption { visible: root.strength; width: parent.width; Squeeze.room: width; height: 28; rank: "tiny"; text: qsTr("%1 of %2 in strength").arg(root.strength).arg(root.rivals) }
    }
    Caption {
        id: salaryText; anchors { right: parent.right; rightMargin: 14 } y: 6; width: 160; Squeeze.room: width; height: 32; rank: "small"; font.bold: true
        color: root.isMore ? Theme.own : Theme.text; horizontalAlignment: Text.AlignRight
    }
    ActionButton {
        id: btn
        anchors { right: parent.right; rightMargin: 4 }
        y: 32; width: 138; height: Theme.touch; slim: true
        kind: "plain"
        Accessible.description: nameText.text
    }
    Caption { anchors { right: parent.right; rightMargin: 14 } y: 111; height: 28; rank: "tiny"; text: root.until }
    Caption { id: dateTime; x: 16; y: 132; height: 28; rank: "tiny" }
    Paragraph {
        id: contentText; x: 16; y: 160; width: parent.width - 32; height: Math.max(62, implicitHeight); rank: "small"
        lineHeight: 1; verticalAlignment: Text.AlignVCenter; horizontalAlignment: Text.AlignLeft
    }
}
