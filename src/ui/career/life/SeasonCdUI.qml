import QtQuick
import Look

// Between two seasons the career rests for some real time, or until the player ends the rest.
LargeDialog {
    id: root

    property string himself
    property bool free: false // the player can end the rest without paying
    property int season: 0    // chooses between the wordings

    title: "Summer"
    accent: Theme.continental

    Snapshot { height: root.height < 1200 ? 200 : 260; place: "beach"; thing: "holiday"; himself: root.himself }
    Paragraph {
        text: Theme.oneOf(["The season is over. The grass is being sown and the chairman has gone fishing.",
                           "The season is over. Your boots are on the balcony and have asked for shade.",
                           "The season is over. Somebody has put a deckchair on the centre spot.",
                           "The season is over. The goals have been taken in like washing."], root.season)
    }
    Paragraph { text: "Real time until you can play on:" }
    Paragraph { id: cdTimeText; rank: "huge"; color: Theme.gold }
    Paragraph {
        rank: "small"
        text: root.free ? qsTr("June and July have no league matches. You play on week by week.")
                        : qsTr("For diamonds the groundsman hurries, and you play on at once.")
    }
    ActionButton { id: showListBtn; width: parent.width; kind: "plain"; icon: "date_range"; text: "Breaks between seasons" }

    buttons: [
        ActionButton { id: waitBtn; kind: "plain"; text: "Not now" },
        ActionButton { id: diamondBtn; visible: !root.free; picture: "Sprites/Mark/diamond"; label: "End the wait with diamonds"; enterKey: true; binding: true; sound: "" },
        ActionButton { id: clearBtn; visible: root.free; text: "End the wait"; enterKey: true; repeats: true; sound: "" }
    ]
}
