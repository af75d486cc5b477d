import QtQuick
import Look

Dialog {
    id: root

    property string amount
    property bool ofCoins: false
    property bool ofBank: false
    property int visit // chooses the words of a small sponsor

    readonly property var smallSponsors: [
        "All they want is a nice word about their sausages.",
        "Their plumbers now have the best seats in the stand.",
        "Your corner flags smell of their soap until tomorrow.",
        "They sell umbrellas, and would like it to rain on Sunday.",
        "The baker’s name is on your bench. The bench is proud of it."
    ]

    title: "A handshake"
    accent: Theme.gold
    speaker: "agent"

    Row {
        anchors.horizontalCenter: parent.horizontalCenter
        spacing: 16
        Icon { height: 88; name: root.ofCoins ? "paid" : "payments"; size: 64; color: root.ofCoins ? Theme.fair : Theme.good }
        Caption { height: 88; rank: "huge"; color: Theme.gold; text: root.amount }
    }
    Paragraph {
        color: Theme.textSoft
        text: root.ofCoins ? qsTr("They jingle when you walk.")
            : root.ofBank ? qsTr("Your goalposts now have a name. It is the bank’s.")
            : Theme.oneOf(root.smallSponsors, root.visit)
    }

    buttons: ActionButton { id: confirmBtn; text: "All right"; enterKey: true }
}
