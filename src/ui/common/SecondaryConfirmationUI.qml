import QtQuick
import Look

Dialog {
    id: root

    property bool destroys: false
    property bool asksFact: false
    property bool hasOwnTitle: false // without one, a screen reader calls the dialog by its question

    level: "dialogs"
    speakerLit: !destroys && !confirmBtn2.visible
    heardWhileLeaving: true
    Accessible.name: hasOwnTitle ? title : desText.spoken

    Paragraph { id: desText }

    buttons: [
        ActionButton { id: cancelBtn; kind: "plain"; text: root.asksFact ? qsTr("No") : qsTr("Not now"); escapeKey: true; enterKey: root.destroys },
        ActionButton { id: confirmBtn; kind: root.destroys ? "danger" : "main"; text: "Yes"; enterKey: !root.destroys },
        ActionButton { id: confirmBtn2; text: "All right"; enterKey: true; escapeKey: true }
    ]
}
