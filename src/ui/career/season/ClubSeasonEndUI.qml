import QtQuick
import Look

ResultSheet {
    id: root

    property bool hasPlayed: true
    property bool isGood: true // the place is shown in gold
    property bool reachesCup: false

    component Number: Card {
        property alias text: figure.text
        property alias label: figure.label
        height: 104
        Figure { id: figure; anchors { fill: parent; margins: 8 } }
    }
    component Best: Card {
        property alias label: heading.text
        property alias rows: rows
        width: parent ? parent.width : 664; height: 100
        Flow { id: rows; x: 4; y: 4; width: parent.width - 8; height: parent.height - 8; flow: Flow.TopToBottom }
        Caption { id: heading; x: 98; y: 12; height: 30; rank: "small"; Squeeze.room: rows.children.length > 0 ? rows.children[0].numberX - 110 : 0 }
        Caption { visible: rows.children.length === 0; x: 98; y: 50; height: 40; text: "Nobody" }
    }

    place: "stage"

    // The badge beside the place; where there is room for both, above it.
    Item {
        id: hero

        readonly property bool isHigh: height > 440
        // Flags look coarse when they are large.
        readonly property real widest: (isHigh ? 380 : 300) * (root.competition === "world_cup" ? 0.8 : 1)

        width: parent.width
        anchors { top: parent.top; bottom: figures.top; bottomMargin: Theme.gap }

        Picture { anchors.centerIn: clubIcon; width: clubIcon.width * (hero.isHigh ? 1.7 : 1.3); height: width; picture: root.isGood ? "Sprites/Light/gold" : "" }
        Picture {
            id: clubIcon
            x: hero.isHigh ? (parent.width - width) / 2 : Theme.gap
            y: hero.isHigh ? (parent.height - height - words.height - 12) / 2 : (parent.height - height) / 2
            width: Math.min(hero.isHigh ? parent.height - words.height - 24 : parent.height - 8, hero.widest); height: width
        }
        Column {
            id: words

            component Line: Caption { width: parent.width; horizontalAlignment: hero.isHigh ? Text.AlignHCenter : Text.AlignLeft }

            x: hero.isHigh ? 0 : clubIcon.x + clubIcon.width + 24
            y: hero.isHigh ? clubIcon.y + clubIcon.height + 12 : (parent.height - height) / 2
            width: parent.width - x
            Line { id: clubName; rank: "strong"; color: Theme.own }
            Line { id: rankText; height: hero.isHigh ? 92 : 76; rank: "huge"; font.pixelSize: hero.isHigh ? 76 : 60; color: root.isGood ? Theme.gold : Theme.text }
            Line { id: rankName; rank: "small"; color: Theme.text }
        }
    }
    Column {
        id: figures
        anchors.bottom: parent.bottom
        width: parent.width
        spacing: 12

        Sheet {
            visible: !root.hasPlayed
            Paragraph { color: Theme.text; text: "They had to manage without you" }
        }
        Sheet {
            visible: root.hasPlayed
            spacing: 0
            Fact { id: championsLeagueRankText; color: root.reachesCup ? Theme.good : Theme.textSoft; icon: "emoji_events"; label: "Continental Cup next season" }
            Fact { id: habitText; icon: "content_paste"; label: "Played most" }
            Fact { id: resultText; icon: "scoreboard"; label: "Matches" }
            Fact { id: winRatioText; icon: "percent"; label: qsTr("Won", "a share of all matches") }
            Fact { id: yellowCard; icon: "style"; label: "Yellow cards" }
        }
        EvenRow {
            visible: root.hasPlayed
            width: parent.width
            spacing: 10
            Number { id: goal; label: "Goals" }
            Number { id: loseGoal; label: "Conceded" }
            Number { id: assists; label: "Assists" }
            Number { id: stealsStls; label: "Tackles" }
        }
        Column {
            visible: root.hasPlayed
            width: parent.width
            spacing: 8
            Best { id: goalRankList; label: "Most goals" }
            Best { id: assistsRankList; label: "Most assists" }
            Best { id: stealsStlsRankList; label: "Most tackles" }
        }
    }
}
