import QtQuick
import Look

LargeDialog {
    id: root

    property bool isTooLate: false // he has played the last match of his career

    level: "results" // also opens from the page of a match

    title: "Shop"
    accent: Theme.versus
    speaker: "chemist"
    enterLeaves: true

    Fact { id: diamondTxt; icon: "diamond"; label: "Your diamonds"; color: Theme.diamond }
    Paragraph { rank: "small"; text: "The chemist takes diamonds, not money. Each real day on which you play brings more of them, until you have plenty." }
    Paragraph { id: medicineDes; visible: text }
    Paragraph {
        visible: !medicineDes.text
        text: root.isTooLate ? qsTr("Potions help only in matches, and you have played your last one.")
            : qsTr("Matches bring you more experience. Tastes of pears.")
    }
    Column { id: medicineShopItems; width: parent.width; spacing: 12 }
}
