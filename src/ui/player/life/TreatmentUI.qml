import QtQuick
import Look

// The doctor's room: the ways back to the pitch, and how long it takes without any.
LargeDialog {
    id: root

    property bool treated: false // a treatment is under way
    property bool serious: false

    accent: Theme.poor
    picture: treated ? "Sprites/GameEventIcon/doctor" : "Sprites/GameEventIcon/injury"

    Paragraph {
        id: treatTitle
        visible: !root.treated
        rank: "strong"
        text: root.serious ? "“Serious,” says the doctor."
                           : "“A scratch,” says the doctor."
    }
    Paragraph { id: remainTimeText; visible: root.treated; rank: "strong" }
    Fact { id: healingTime; visible: !root.treated; icon: "event"; label: "It heals by itself in" }
    EvenRow {
        width: parent.width
        spacing: Theme.gap

        Remedy {
            visible: !root.treated
            icon: "local_hospital"
            color: Theme.league
            title: "The surgeon"
            gain: "Fit at once"
            note: "He is the best in the country, and has a boat to pay for."
        }
        Remedy {
            icon: "spa"
            title: "Grandmother"
            gain: "Fit at once"
            note: "Free, with soup. Do not ask what is in the ointment."
        }
    }
    // Each stands below what it pays for.
    EvenRow {
        width: parent.width
        spacing: Theme.gap

        ActionButton { id: operationBtn; visible: !root.treated; kind: "plain"; icon: "payments"; label: "Operation"; sound: "" }
        ActionButton { id: conservativeBtn; enterKey: true; sound: "" }
    }
    EvenRow {
        visible: !root.treated
        width: parent.width
        spacing: Theme.gap

        ActionButton { id: diamondBtn; kind: "plain"; picture: "Sprites/Mark/diamond"; label: "The private clinic, for diamonds"; sound: "" }
        ActionButton { id: goBackBtn; kind: "plain"; icon: "weekend"; text: "No doctor"; sound: "" }
    }
}
