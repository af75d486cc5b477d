import QtQuick
import Look

Splash {
    id: root

    property bool hasResults: false // clubs have points already
    readonly property SplashWords shown: [normalSeasonBegin, seasonWinter, worldCupBegin].find(words => words.visible) ?? null

    Accessible.name: shown?.title ?? ""
    Accessible.description: shown?.note ?? ""
    ground: shown?.y ?? 0

    SplashWords {
        id: normalSeasonBegin
        title: "A new season"
        note: " "
        text: root.hasResults ? "" : qsTr("Everybody has 0 points. It will never be this fair again.")
    }
    SplashWords {
        id: seasonWinter
        title: "Winter"
        text: "The pitch is hard and the ball is harder. Half of the season lies ahead."
    }
    SplashWords {
        id: worldCupBegin
        title: "The World Cup"
        note: " "
        text: "For a month nobody gets anything else done."
    }
}
