import QtQuick
import Look

LargeDialog {
    title: "Send out the scouts"
    accent: Theme.good

    component Wish: Item {
        property alias label: name.text
        default property alias box: place.data
        width: parent ? parent.width : 560; height: Theme.touch
        Caption { id: name; width: parent.width - 336; height: parent.height }
        Item { id: place; anchors { right: parent.right; verticalCenter: parent.verticalCenter } width: 320; height: Theme.touch }
    }

    Paragraph { text: "They come home with up to fifteen names. Every wish costs a little more." }
    Column {
        width: parent.width
        spacing: 4
        Wish { label: "Position"; SelectBox { id: positionDropdown; width: 320 } }
        Wish { label: "Skill, at least"; SelectBox { id: scoreMinDropdown; width: 320 } }
        Wish { label: "Skill, at most"; SelectBox { id: scoreMaxDropdown; width: 320 } }
        Wish { label: "Price"; SelectBox { id: priceMaxDropdown; width: 320 } }
        Wish { label: "This season"; SelectBox { id: showDropdown; width: 320 } }
    }
    Fact { id: assetText; icon: "savings"; label: "Your club can spend" }
    Fact { id: purseText; icon: "payments"; label: "Your own money pays them" }

    buttons: [
        ActionButton { id: confirmBtn; icon: "travel_explore"; label: qsTr("Pay them %1").arg(text); enterKey: true }
    ]
}
