import QtQuick
import Look

// The chemist behind the stadium.
LargeDialog {
    id: root

    level: "results" // he is also called from the sheet of a match

    title: "The chemist"
    accent: Theme.versus
    speaker: "chemist"
    enterLeaves: true

    Fact { id: diamondTxt; icon: "diamond"; label: "Your diamonds"; color: Theme.diamond }
    Paragraph { rank: "small"; text: "He takes no money: your trainers do. Each new day brings more diamonds, by the calendar on your own wall." }
    Paragraph { id: medicineDes; visible: text }
    Paragraph { visible: !medicineDes.text; text: "Matches teach you more. Tastes of pencils." }
    Column { id: medicineShopItems; width: parent.width; spacing: 12 }
}
