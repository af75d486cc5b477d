import QtQuick
import Look

Dialog {
    id: root

    property bool endsToday: false // less than half a year of the course is left
    property int price: 0
    property string question // when more is left

    title: "In a hurry?"
    accent: Theme.good
    speaker: "coach"

    Paragraph { text: root.endsToday ? qsTr("Finish the course today for %1 diamonds?").arg(root.price) : root.question }

    buttons: [
        ActionButton { id: cancelBtn; kind: "plain"; text: "No hurry" },
        ActionButton { id: diamondBtn; picture: "Sprites/Mark/diamond"; label: "Speed up for diamonds"; enterKey: true }
    ]
}
