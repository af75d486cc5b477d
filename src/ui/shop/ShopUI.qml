import QtQuick
import Look

LargeDialog {
    id: root

    level: "results" // also opens from the page of a match

    title: "Shop"
    accent: Theme.versus
    speaker: "chemist"
    enterLeaves: true

    Fact { id: diamondTxt; icon: "diamond"; label: "Your diamonds"; color: Theme.diamond }
    Paragraph { rank: "small"; text: "The chemist takes diamonds, not money. Each real day on which you play brings more of them." }
    Paragraph { id: medicineDes; visible: text }
    Paragraph { visible: !medicineDes.text; text: "Matches bring you more experience. Tastes of pears." }
    Column { id: medicineShopItems; width: parent.width; spacing: 12 }
}
