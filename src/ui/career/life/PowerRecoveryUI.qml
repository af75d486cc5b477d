import QtQuick
import Look

// Two ways to restore stamina.
LargeDialog {
    id: root

    property string gain
    property bool isPlenty: false // the stamina will be above 100%, and stays there
    readonly property string effect: isPlenty ? qsTr("%1, even above 100%").arg(gain) : gain

    title: "Worn out"
    accent: Theme.fair
    speaker: "doctor"

    Gauge { id: stamina; label: "Stamina"; color: fill < 0.3 ? Theme.low : fill < 0.6 ? Theme.fair : Theme.good }
    Remedy {
        icon: "hotel"
        title: "An afternoon nap"
        gain: root.effect
        note: Theme.oneOf(["Free, one more every ten weeks. A cat shows you how.", "Free, one more every ten weeks. The curtains know what to do.",
                           "Free, one more every ten weeks. Take off your shoes first.", "Free, one more every ten weeks. Nobody has to know."], napBtn.favours)
        buttonWidth: 234
        FavourButton { id: napBtn; anchors.fill: parent; text: "Lie down"; enterKey: true }
    }
    Remedy {
        icon: "local_drink"
        color: Theme.league
        title: "The blue drink"
        gain: root.effect
        note: Theme.oneOf(["Nobody knows what is in it. It glows.", "It tastes of thunderstorm.", "Shake it first, and then yourself.",
                           "The label says “blue”, and no more."], napBtn.favours)
        buttonWidth: 234
        ActionButton { id: confirmBtn; anchors.fill: parent; kind: "plain"; picture: "Sprites/Mark/diamond"; label: "Drink it for diamonds"; sound: "" }
    }
}
