import QtQuick
import Look

// An ability with its level. The grid around it sets its size: `itemWidth`, `itemHeight`.
Item {
    id: root

    property alias odd: stripe.odd

    width: parent ? parent.itemWidth || parent.width : 320
    height: parent && parent.itemHeight || 64

    Stripe { id: stripe; anchors.fill: parent }
    Item {
        x: 14
        anchors.verticalCenter: parent.verticalCenter
        width: parent.width - 2 * x; height: useText.visible ? useText.y + useText.height : 56

        Caption { id: abilityNameText; width: parent.width - abilityLevelText.width - 8; height: 36; spoken: text + ": " + abilityLevelText.text }
        Caption { id: abilityLevelText; anchors.right: parent.right; height: 36; rank: "small"; font.bold: true; color: Theme.gold }
        FillBar { id: abilityExpProgress; y: 38; width: parent.width; height: 14 }
        Paragraph { id: useText; visible: root.height >= 132; y: 58; height: 60; rank: "small"; lineHeight: 0.95; horizontalAlignment: Text.AlignLeft; verticalAlignment: Text.AlignTop }
    }
}
