import QtQuick
import Look

LargeDialog {
    id: root

    property bool hasCareers: true // the exit leads to the list of careers
    // The folder with the careers, their copies and the account; empty when another machine keeps the copies.
    property string folder

    title: "Settings"
    speaker: "groundsman"

    component Line: Item {
        property alias icon: symbol.name
        property alias text: name.text
        width: parent.width; height: 76
        Rectangle { anchors.bottom: parent.bottom; width: parent.width; height: 2; color: Theme.edge; opacity: 0.45 }
        Icon { id: symbol; height: parent.height; size: 36; color: Theme.textSoft }
        Caption { id: name; x: 52; height: parent.height; font.bold: true }
    }

    Column {
        width: parent.width
        Line {
            icon: "music_note"; text: "Music"
            OnOff { id: bgmOpenBtn; anchors { right: parent.right; verticalCenter: parent.verticalCenter } label: "Music" }
        }
        Line {
            icon: "volume_up"; text: "Sounds"
            OnOff { id: soundOpenBtn; anchors { right: parent.right; verticalCenter: parent.verticalCenter } label: "Sounds" }
        }
    }
    EvenRow {
        width: parent.width
        spacing: Theme.gap
        Shortcut { id: languageBtn; height: 96; icon: "language"; text: "Language" }
        Shortcut { id: redeemBtn; height: 96; icon: "redeem"; text: "Redeem a code" }
        Shortcut { id: logBtn; height: 96; icon: "bug_report"; text: root.folder ? qsTr("Find the log") : qsTr("Send the log") }
    }
    ActionButton {
        id: returnBtn
        width: parent.width
        kind: "plain"
        icon: "logout"
        text: root.hasCareers ? qsTr("Back to your careers") : qsTr("Back to the first page")
    }

    Heading { icon: "badge"; text: "Account" }
    Touchable {
        id: idPanelBtn
        ring: false
        width: parent.width; height: Theme.touch
        label: "Copy the account’s id"

        Plate { anchors.fill: parent; radius: 18; color: Theme.sunken; edge: 2; edgeColor: idPanelBtn.activeFocus ? Theme.text : Theme.edge }
        Caption {
            id: accountIdText
            x: 20; width: parent.width - 92; height: parent.height
            rank: "small"
        }
        Icon { anchors { right: parent.right; rightMargin: 20 } height: parent.height; name: "content_copy"; size: 36; color: Theme.gold }
    }
    Column { id: loginBtns; visible: !noLogins.visible; width: parent.width }
    Paragraph {
        id: noLogins
        rank: "small"; color: Theme.textSoft
        horizontalAlignment: Text.AlignLeft
        text: root.folder ? qsTr("This folder holds your account, your careers and their copies. Copy it to another disk now and then: %1").arg(root.folder)
            : qsTr("Your account is on this device. The game’s service keeps copies of your careers.")
    }
    ActionButton { id: copiesBtn; width: parent.width; icon: "restore"; text: "Bring back careers from their copies" }
    EvenRow {
        width: parent.width
        spacing: Theme.gap
        ActionButton { id: logoutBtn; kind: "plain"; text: "Log out" }
        ActionButton { id: deleteBtn; kind: "plain"; icon: "delete_forever"; text: "Delete the account" }
    }
    Row {
        anchors.horizontalCenter: parent.horizontalCenter
        spacing: 8
        Caption { id: serverNumText; rank: "tiny"; color: Theme.textFaint }
        Caption { rank: "tiny"; color: Theme.textFaint; text: "·" }
        Caption { rank: "tiny"; color: Theme.textFaint; text: "Version" }
        Caption { id: versionCodeText; rank: "tiny"; color: Theme.textFaint }
    }
}
