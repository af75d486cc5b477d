import QtQuick
import Look

LargeDialog {
    id: root

    property int charm // the coach's level
    property int best  // highest strength of a footballer whom he can win

    title: "Send out the scouts"
    accent: Theme.good

    // Strangers on a training ground: the footballers whom the scouts may find.
    scene: Item {
        visible: root.height >= 1200 // in a low window the wishes come first
        x: 2; width: parent.width - 4; height: Math.min(root.height - 940, 220)
        clip: true

        Picture { anchors.fill: parent; picture: "Sprites/Horizon/training"; fillMode: Image.PreserveAspectCrop }
        Repeater {
            model: [{ man: 12, at: 0.13, part: 0.78 }, { man: 29, at: 0.87, part: 0.78 }, { man: 7, at: 0.31, part: 0.9 },
                    { man: 41, at: 0.69, part: 0.9 }, { man: 18, at: 0.5, part: 1.04 }]

            Picture {
                required property var modelData
                anchors.bottom: parent.bottom
                x: parent.width * modelData.at - width / 2
                width: parent.height * modelData.part; height: width
                picture: "Sprites/Stranger/" + modelData.man
                Caption { anchors.horizontalCenter: parent.horizontalCenter; y: parent.height * 0.42 - height / 2; rank: "title"; text: "?"; color: Theme.gold }
            }
        }
    }

    component Wish: Column {
        property alias label: name.text
        default property alias box: place.data
        Caption { id: name; height: 30; rank: "tiny" }
        Item { id: place; width: parent.width; height: Theme.touch }
    }

    EvenRow {
        width: parent.width
        Figure { id: assetText; label: "Your club can spend" }
        Figure { id: purseText; label: "Your money, for the scouts" }
    }
    Paragraph { rank: "small"; text: "They find up to fifteen men. Those whom you can get and who would improve your best eleven come first. Each choice below, except the position, adds a quarter to the price." }
    Paragraph { rank: "small"; color: Theme.gold; text: qsTr("With Charm Lv %1 you can convince men up to strength %2. For men who are for sale it does not matter.").arg(root.charm).arg(root.best) }
    Wish { id: position; width: parent.width; label: "Position"; SelectBox { id: positionDropdown; title: position.label; width: parent.width } }
    EvenRow {
        width: parent.width
        spacing: Theme.gap
        Wish { id: least; label: "Strength, at least"; SelectBox { id: scoreMinDropdown; title: least.label; width: parent.width } }
        Wish { id: most; label: "Strength, at most"; SelectBox { id: scoreMaxDropdown; title: most.label; width: parent.width } }
    }
    EvenRow {
        width: parent.width
        spacing: Theme.gap
        Wish { id: price; label: "Price"; SelectBox { id: priceMaxDropdown; title: price.label; width: parent.width } }
        Wish { id: season; label: "This season"; SelectBox { id: showDropdown; title: season.label; width: parent.width } }
    }

    buttons: [
        ActionButton { id: confirmBtn; icon: "travel_explore"; text: "Send them"; label: qsTr("Pay them %1").arg(note); enterKey: true }
    ]
}
