import QtQuick
import Look

// The knockout rounds of a cup, from the last sixteen to the final.
Item {
    id: root

    property bool hasStars: false // a tie was decided by penalties
    property Item page: root // a press anywhere on it shows the end, while the last round is told

    // Below the names of the rounds stand the dates that are to come, two for two legs.
    readonly property int dateLines: Math.max(...[top16Head, top8Head, semifinalsHead, finalsHead].map(head => head.dates ? head.dates.split("\n").length : 0))

    component Round: Column {
        property int ties
        property bool hasNext: true
        readonly property real slot: height / ties
        readonly property real itemHeight: Math.min(92, slot - 8)

        y: 38 + 26 * root.dateLines; height: root.height - y
        topPadding: (slot - itemHeight) / 2
        spacing: slot - itemHeight
    }
    component RoundHead: Column {
        property Item round
        property alias text: name.text
        property alias dates: dateText.text

        x: round.x; width: round.width
        Caption { id: name; x: -11; width: parent.width + 22; height: 32; minimumPixelSize: Theme.least; rank: "small"; color: Theme.text; font.bold: true; horizontalAlignment: Text.AlignHCenter }
        Caption { id: dateText; width: parent.width; height: 26 * root.dateLines; rank: "tiny"; lineHeight: 25; lineHeightMode: Text.FixedHeight; elide: Text.ElideNone; verticalAlignment: Text.AlignTop; horizontalAlignment: Text.AlignHCenter; spoken: text.replace("\n", ", ") }
    }

    Round { id: top16; ties: 8; width: root.width - 3 * 112 }
    Round { id: top8; ties: 4; x: top16.width + 20; width: 92 }
    Round { id: semifinals; ties: 2; x: top8.x + 112; width: 92 }
    Round { id: finals; ties: 1; x: semifinals.x + 112; width: 92; hasNext: false }

    RoundHead { id: top16Head; round: top16; text: "Last sixteen" }
    RoundHead { id: top8Head; round: top8; text: "Quarters" }
    RoundHead { id: semifinalsHead; round: semifinals; text: "Semis" }
    RoundHead { id: finalsHead; round: finals; text: "Final" }

    Caption {
        visible: root.hasStars
        anchors { right: parent.right; bottom: parent.bottom }
        height: 26
        rank: "tiny"
        text: "* " + qsTr("pen.", "after a penalty shoot-out")
    }

    // The cup and the champion's name, above and below the final.
    Picture { id: cup; x: finals.x; y: finals.y + finals.height / 2 - 166; width: 92; height: 92 }
    Plate {
        visible: championText.text && championText.opacity > 0
        x: root.width - width; y: finals.y + finals.height / 2 + 60; width: 140; height: championText.contentHeight + 8
        radius: 10
        color: Theme.sunken

        Paragraph {
            id: championText
            width: parent.width; height: 84
            wrapMode: Text.WordWrap
            fontSizeMode: Text.Fit
            minimumPixelSize: Theme.least
            verticalAlignment: Text.AlignTop
            rank: "small"
            font.bold: true
            color: Theme.gold
        }
    }

    PageTouch { id: skipBtn; parent: root.page; z: 3; visible: false; enterKey: true; escapeKey: true; sound: ""; label: "Show the result" }
}
