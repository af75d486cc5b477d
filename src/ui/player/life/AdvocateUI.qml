import QtQuick
import Look

// Three products that need his face.
LargeDialog {
    id: root

    title: "Endorsements"
    accent: Theme.gold
    speaker: "agent"

    component Deal: Touchable {
        property string icon
        property string product
        property string pay
        property int price

        width: parent ? parent.width : 600; height: 112
        label: product + ", " + pay

        Card { anchors.fill: parent; color: parent.hovered ? Theme.raised : Theme.panelLight; edgeColor: parent.activeFocus ? Theme.text : Theme.edge }
        Icon { x: 20; height: parent.height; name: parent.icon; size: 52; color: Theme.gold }
        Caption { x: 92; y: 18; width: parent.width - 250; height: 36; text: parent.product }
        Caption { x: 92; y: 56; width: parent.width - 250; height: 40; rank: "strong"; color: Theme.good; text: parent.pay }
        Picture { anchors { right: cost.left; rightMargin: 8; verticalCenter: parent.verticalCenter } width: 40; height: 40; picture: "Sprites/Mark/diamond" }
        Caption { id: cost; anchors { right: parent.right; rightMargin: 20 } height: parent.height; rank: "strong"; text: parent.price }
    }

    Paragraph { text: "The companies pay you in money. Their agents would like some diamonds first." }
    Deal { id: lowLevel; icon: "icecream"; product: "A yoghurt"; pay: "+500,000"; price: 10 }
    Deal { id: midLevel; icon: "directions_bus"; product: "The side of a bus"; pay: "+5,000,000"; price: 100 }
    Deal { id: highLevel; icon: "palette"; product: "A shade of blue"; pay: "+50,000,000"; price: 1000 }
}
