import QtQuick
import Look

// The treatments for an injury, and how long it takes to heal.
LargeDialog {
    id: root

    property bool treated: false // a treatment is under way
    property bool serious: false

    accent: Theme.poor
    speaker: "doctor"

    Paragraph {
        id: treatTitle
        visible: !root.treated
        rank: "strong"
        text: root.serious ? qsTr("“Serious,” says the doctor.")
                           : qsTr("“A scratch,” says the doctor.")
    }
    Paragraph { id: remainTimeText; visible: root.treated; rank: "strong" }
    Remedy {
        icon: "spa"
        title: "Grandmother"
        note: qsTr("Fit at once, free, with soup.")
        buttonWidth: 300
        ActionButton { id: conservativeBtn; anchors.fill: parent; enterKey: true; sound: "" }
    }
    Remedy {
        visible: !root.treated
        icon: "local_hospital"
        color: Theme.league
        title: "The surgeon"
        note: qsTr("Fit at once. He has a boat to pay for.")
        ActionButton { id: operationBtn; anchors.fill: parent; kind: "plain"; icon: "payments"; label: "Operation"; sound: "" }
    }
    Remedy {
        visible: !root.treated
        icon: "medical_services"
        color: Theme.continental
        title: "The private clinic"
        note: qsTr("Fit at once. It has a piano.")
        ActionButton { id: diamondBtn; anchors.fill: parent; kind: "plain"; picture: "Sprites/Mark/diamond"; label: "The private clinic, for diamonds"; sound: "" }
    }
    Remedy {
        visible: !root.treated
        icon: "weekend"
        color: Theme.textSoft
        title: "Nobody"
        note: qsTr("It heals by itself in %1. You cannot choose a treatment later.").arg(healingTime.text)
        Caption { id: healingTime; visible: false }
        ActionButton { id: goBackBtn; anchors.fill: parent; kind: "plain"; text: "No doctor"; sound: "" }
    }
}
