import QtQuick
import Look

// Three endorsements to choose from.
LargeDialog {
    id: root

    property string yoghurt // what each of them pays
    property string bus
    property string blue

    title: "Adverts"
    accent: Theme.gold
    speaker: "agent"

    Paragraph { text: "An advert costs diamonds and brings money." }
    Paragraph { id: refusalText; color: Theme.fair }
    Remedy {
        icon: "icecream"; color: Theme.gold
        title: "A yoghurt"; gain: root.yoghurt
        buttonWidth: 190
        ActionButton { id: lowLevel; anchors.fill: parent; picture: "Sprites/Mark/diamond"; label: "A yoghurt for diamonds" }
    }
    Remedy {
        icon: "directions_bus"; color: Theme.gold
        title: "The side of a bus"; gain: root.bus
        buttonWidth: 190
        ActionButton { id: midLevel; anchors.fill: parent; picture: "Sprites/Mark/diamond"; label: "The side of a bus for diamonds" }
    }
    Remedy {
        icon: "palette"; color: Theme.gold
        title: "A shade of blue"; gain: root.blue
        buttonWidth: 190
        ActionButton { id: highLevel; anchors.fill: parent; picture: "Sprites/Mark/diamond"; label: "A shade of blue for diamonds" }
    }
}
