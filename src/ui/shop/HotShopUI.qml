import QtQuick
import Look

// The potions of the shop.
Splash {
    id: root

    scene: "shop"
    thing: "Sprites/Speaker/chemist"
    lit: false
    hasButtons: true
    title: "Psst"
    text: "The chemist sells potions. With one of them a match brings you more experience."

    component Bottle: Card {
        property alias picture: image.picture
        property string name
        property alias gain: gainText.text
        property int price: 0

        height: 200

        Picture { id: image; anchors.horizontalCenter: parent.horizontalCenter; y: 8; width: 72; height: 72 }
        Caption { text: Theme.heading(parent.name); x: 6; y: 80; width: parent.width - 12; height: 34; rank: "small"; color: Theme.text; horizontalAlignment: Text.AlignHCenter }
        Caption { id: gainText; y: 110; width: parent.width; height: 40; rank: "strong"; color: Theme.good; horizontalAlignment: Text.AlignHCenter }
        Row {
            visible: parent.price > 0
            anchors.horizontalCenter: parent.horizontalCenter
            y: 152
            spacing: 8
            Picture { width: 36; height: 36; picture: "Sprites/Mark/diamond" }
            Caption { height: 36; font.bold: true; text: parent.parent.price }
        }
    }

    ActionButton { id: shopBtn; anchors { right: parent.right; top: parent.top; margins: Theme.margin } width: 240; icon: "local_pharmacy"; text: "Shop" }
    EvenRow {
        x: Theme.margin; y: Math.min(root.stage.y + root.stage.height, root.wordsY - height - 4) - 12
        width: parent.width - 2 * x
        spacing: Theme.gap

        Bottle { id: bottle1 }
        Bottle { id: bottle2 }
        Bottle { id: bottle3 }
    }
}
