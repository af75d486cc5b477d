import QtQuick
import Look

// An ability as it stands, in a row or in half of one.
Item {
    id: root

    property alias odd: stripe.odd

    width: parent ? parent.width : 320
    height: 64

    Stripe { id: stripe; anchors.fill: parent }
    Caption { id: abilityNameText; x: 14; y: 4; width: parent.width - abilityLevelText.width - 36; height: 34 }
    Caption { id: abilityLevelText; anchors { right: parent.right; rightMargin: 14 } y: 4; height: 34; rank: "small"; font.bold: true; color: Theme.gold }
    FillBar { id: abilityExpProgress; x: 14; y: 40; width: parent.width - 28; height: 14 }
}
