import QtQuick
import Look

Dialog {
    id: root

    property string service // that the player has joined

    level: "dialogs"
    title: "Before the whistle"
    closable: false
    speaker: "lawyer"

    Paragraph {
        text: root.service ? qsTr("Kickvale keeps your versus club at the service %1. The other players there see its name and its matches. For that, Kickvale needs your permission.").arg(root.service)
                           : qsTr("Kickvale keeps copies of your careers, your diamonds and your place in the rankings at a service. For that it needs your permission.")
    }
    EvenRow {
        width: parent.width
        spacing: Theme.gap
        ActionButton { id: privacyBtn; kind: "plain"; text: "Privacy policy" }
        ActionButton { id: agreementBtn; kind: "plain"; text: "User agreement" }
    }

    buttons: [
        ActionButton { id: cancelBtn; kind: "plain"; text: "Leave the game" },
        ActionButton { id: confirmBtn; text: "I agree"; enterKey: true }
    ]
}
