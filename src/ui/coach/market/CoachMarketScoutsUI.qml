import QtQuick
import Look

LargeDialog {
    id: root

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
    Fact { id: purseText; icon: "payments"; label: "Your money, for the scouts"; last: true }

    buttons: [
        ActionButton { id: confirmBtn; icon: "travel_explore"; text: "Send them"; label: qsTr("Pay them %1").arg(note); enterKey: true }
    ]
}
