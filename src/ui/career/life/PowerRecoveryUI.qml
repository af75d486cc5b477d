import QtQuick
import Look

// Two ways to restore stamina.
LargeDialog {
    id: root

    property int week: 0          // chooses between the wordings

    title: "Worn out"
    accent: Theme.fair
    speaker: "doctor"

    StaminaGauge { id: stamina; label: "Stamina" }
    Remedy {
        icon: "hotel"
        title: "An afternoon nap"
        note: Theme.oneOf(["Free. A cat shows you how.", "Free. The curtains know what to do.", "Free. Take off your shoes first.",
                           "Free. Nobody has to know."], root.week)
        buttonWidth: 234
        ActionButton { id: napBtn; anchors.fill: parent; text: "Lie down"; enterKey: true; sound: "" }
    }
    Remedy {
        icon: "local_drink"
        color: Theme.league
        title: "The blue drink"
        note: Theme.oneOf(["Nobody knows what is in it. It glows.", "It tastes of thunderstorm.", "Shake it first, and then yourself.",
                           "The label says “blue”, and no more."], root.week)
        buttonWidth: 234
        ActionButton { id: confirmBtn; anchors.fill: parent; kind: "plain"; picture: "Sprites/Mark/diamond"; label: "Drink it for diamonds"; sound: "" }
    }
}
