import QtQuick
import Look

// One of the best men of each side, compared.
Item {
    property alias home: duel.home
    property alias away: duel.away
    property alias part: duel.part
    property alias homeFace: homeMan.picture
    property alias awayFace: awayMan.picture
    property bool isHome: false // the player's club plays at home

    width: parent ? parent.width : 560; height: 56

    Face { id: homeMan }
    Duel {
        id: duel
        x: 68; width: parent.width - 2 * x
        homeColor: parent.isHome ? Theme.good : Theme.league
        awayColor: parent.isHome ? Theme.league : Theme.good
    }
    Face { id: awayMan; anchors.right: parent.right }
}
