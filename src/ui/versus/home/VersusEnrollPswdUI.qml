import QtQuick
import Look

Dialog {
    id: root

    property string begins
    property string proposal // random digits
    property string host // the service that the player has joined; empty on this computer alone
    property bool tellsHow: false

    title: "Play with friends"
    accent: Theme.versus
    speaker: tellsHow ? "" : "groundsman" // a low window has no room for both

    // Beside the steps there is room for one text: what the digits are for or, at a service of friends, when they begin.
    Paragraph { visible: !root.tellsHow || !root.host; text: "Choose six digits with your friends. All clubs that enter the same digits play in one league. Other clubs take the free places." }
    Paragraph { visible: !root.tellsHow; rank: "small"; text: qsTr("Take random digits, such as %1. Strangers may guess 123456.").arg(root.proposal) }
    Paragraph { visible: !root.tellsHow || root.host; rank: "strong"; color: Theme.gold; text: qsTr("The league begins at %1. If your friends’ season has begun, wait until it ends.").arg(root.begins) }
    Caption { id: lateQuestion; visible: false; text: qsTr("A league has begun meanwhile. If your friends play in it, wait until their season ends. Enrol for the next league, at %1?").arg(root.begins) }
    InputBox { id: pswdText; width: parent.width; digits: true; maximumLength: 6; placeholder: "Six digits" }
    Item {
        width: parent.width; height: Theme.touch
        Paragraph {
            anchors { left: parent.left; right: howBtn.left; rightMargin: 12; verticalCenter: parent.verticalCenter }
            rank: "small"; color: root.host ? Theme.textSoft : Theme.fair
            horizontalAlignment: Text.AlignLeft
            text: root.host ? qsTr("Friends have to join your service first.") : qsTr("Friends cannot reach this computer yet.")
        }
        ActionButton { id: howBtn; anchors.right: parent.right; width: 150; kind: "plain"; slim: true; text: root.tellsHow ? qsTr("Hide") : qsTr("How?") }
    }
    Column {
        visible: root.tellsHow
        width: parent.width
        spacing: 8

        component Step: Paragraph { width: parent.width; rank: "small"; horizontalAlignment: Text.AlignLeft }
        component Command: Touchable {
            id: command
            property string text
            width: parent.width; height: Theme.touch
            label: qsTr("Copy %1").arg(text)
            Plate {
                anchors { fill: parent; topMargin: 8; bottomMargin: 8 }
                radius: 12
                color: Theme.sunken
                Caption { anchors { left: parent.left; right: sign.left; leftMargin: 16; rightMargin: 8 } height: parent.height; rank: "small"; text: command.text }
                Icon { id: sign; anchors { right: parent.right; rightMargin: 12 } height: parent.height; name: "content_copy"; size: 30 }
            }
        }

        Step { visible: !root.host; text: "1. One of you starts a service for all:" }
        Command { id: startCommand; visible: !root.host; text: "build/bin/kickvale-service --host 0.0.0.0" }
        Step { text: root.host ? qsTr("Each of them starts the game once with:") : qsTr("2. All of you start the game once with its address:") }
        Command { id: joinCommand; text: ["./play --service", root.host || "THAT-COMPUTER"].join(" ") }
    }

    buttons: ActionButton { id: confirmBtn; icon: "vpn_key"; text: "Enrol your club"; enterKey: true }
}
