import QtQuick
import Look

// Between two seasons the career rests for some real time.
LargeDialog {
    id: root

    property string himself
    property bool free: false // the player can go on at once without paying

    title: "Summer"
    accent: Theme.continental

    Snapshot { place: "beach"; thing: "holiday"; himself: root.himself }
    Paragraph {
        text: root.free ? qsTr("The season is over. The grass is being sown and the chairman has gone fishing.")
                        : qsTr("The grass is being sown and the chairman has gone fishing. Real time until you can play on:")
    }
    Paragraph { id: cdTimeText; visible: !root.free; rank: "huge"; color: Theme.gold }
    Paragraph {
        rank: "small"
        text: root.free ? qsTr("June and July have no league matches. You play on week by week.")
                        : qsTr("For diamonds the groundsman hurries, and you play on at once.")
    }
    ActionButton { id: showListBtn; width: parent.width; kind: "plain"; icon: "date_range"; text: "Breaks between seasons" }

    buttons: [
        ActionButton { id: waitBtn; kind: "plain"; text: "Not now" },
        ActionButton { id: diamondBtn; visible: !root.free; picture: "Sprites/Mark/diamond"; label: "End the summer for diamonds"; enterKey: true; binding: true; sound: "" },
        ActionButton { id: clearBtn; visible: root.free; text: "Play on"; enterKey: true; sound: "" }
    ]
}
