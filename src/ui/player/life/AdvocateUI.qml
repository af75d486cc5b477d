import QtQuick
import Look

// Three products that need his face.
LargeDialog {
    id: root

    title: "Endorsements"
    accent: Theme.gold
    speaker: "agent"

    Paragraph { text: "The companies pay you in money. Their agents would like some diamonds first." }
    Remedy {
        icon: "icecream"; color: Theme.gold
        title: "A yoghurt"; gain: "+500,000"
        buttonWidth: 190
        ActionButton { id: lowLevel; anchors.fill: parent; picture: "Sprites/Mark/diamond"; label: "A yoghurt for diamonds"; sound: "" }
    }
    Remedy {
        icon: "directions_bus"; color: Theme.gold
        title: "The side of a bus"; gain: "+5,000,000"
        buttonWidth: 190
        ActionButton { id: midLevel; anchors.fill: parent; picture: "Sprites/Mark/diamond"; label: "The side of a bus for diamonds"; sound: "" }
    }
    Remedy {
        icon: "palette"; color: Theme.gold
        title: "A shade of blue"; gain: "+50,000,000"
        buttonWidth: 190
        ActionButton { id: highLevel; anchors.fill: parent; picture: "Sprites/Mark/diamond"; label: "A shade of blue for diamonds"; sound: "" }
    }
}
