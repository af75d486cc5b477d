import QtQuick
import Look

LargeDialog {
    title: "Your first league"
    accent: Theme.versus
    speaker: "coach"

    component Rule: Item {
        id: rule
        property alias icon: symbol.name
        property alias text: words.text
        width: parent.width; height: Math.max(64, words.height)
        Icon { id: symbol; width: 64; height: 64; size: 44; color: Theme.gold }
        Paragraph { id: words; x: 80; width: parent.width - x; anchors.verticalCenter: parent.verticalCenter; horizontalAlignment: Text.AlignLeft }
    }

    Column {
        width: parent.width
        spacing: Theme.gap

        Rule { icon: "groups"; text: "Twenty clubs play each other twice. A computer leads some, and means well." }
        Rule { icon: "schedule"; text: "Rounds are played by the clock, watched or not, in the line-up that you left. A stand-in plays for whoever is hurt or banned." }
        Rule { icon: "bolt"; text: "Rounds come fast, and men recover fast. Later leagues leave time for work." }
        Rule { icon: "trending_up"; text: "The first three clubs go up. From this league nobody goes down. Clubs that the computer leads may change from season to season." }
        Rule { icon: "paid"; text: "Every match brings money, and the end of the season coins. The market takes both." }
    }

    buttons: ActionButton { id: confirmBtn; text: "All right"; enterKey: true }
}
