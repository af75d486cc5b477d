import QtQuick
import Look

LargeDialog {
    id: root

    property int minutes // between two rounds
    property int laterMinutes // the same in leagues with experienced owners

    title: "Rules"
    accent: Theme.versus
    speaker: "coach"

    component Rule: Item {
        property alias icon: symbol.name
        property alias text: words.text
        width: parent.width; height: Math.max(64, words.height)
        Icon { id: symbol; width: 64; height: 64; size: 44; color: Theme.gold }
        Paragraph { id: words; x: 80; width: parent.width - x; anchors.verticalCenter: parent.verticalCenter; horizontalAlignment: Text.AlignLeft }
    }

    Column {
        width: parent.width
        spacing: Theme.gap

        Rule { icon: "groups"; text: "Twenty clubs play each other twice. The computer runs the clubs that have no owner." }
        Rule { icon: "schedule"; text: "Matches begin at fixed times, also when you are away, with the line-up that you have set. Banned men are replaced, injured men only by stronger ones." }
        Rule { icon: "bolt"; text: Typesetter.sentences(qsTr("In leagues of new owners a round begins every minute, and men recover fast.|In leagues of new owners a round begins every %n minutes, and men recover fast.", "", root.minutes),
            root.laterMinutes > 60 ? qsTr("In all other leagues there is more time between rounds.") : qsTr("In all other leagues it is every minute.|In all other leagues it is every %n minutes.", "", root.laterMinutes)) }
        Rule { icon: "trending_up"; text: "The first three clubs go up. From this league nobody goes down. Clubs that the computer runs may change from season to season." }
        Rule { icon: "paid"; text: "Every match brings money, and the end of the season brings coins. With both you buy footballers on your own market: no other person bids there, only clubs of the computer." }
    }

    buttons: ActionButton { id: confirmBtn; text: "All right"; enterKey: true }
}
