import QtQuick
import Look

// A footballer's card: his face, name, strength at this position, form and stamina. Empty values are hidden. A lower
// card shows less of his face, never less of his name.
Item {
    id: root

    property string face             // a picture
    property string name
    property string position
    property int score: 0
    property string suits            // how well the position suits him: "there", "well", "badly" or "never"
    property int status: 0           // his form, from 1 to 5
    property real hp: 1
    property string tiredness        // "tired", "exhausted"
    property string trouble          // "banned", "hurt", "badlyHurt"
    property string fitAgain         // when he can play again
    property int missed              // matches that he misses

    // What he has done in this match.
    property string rating           // shown below his score, or in its place
    property bool comesOn: false     // his rating only says this, and never takes the place of his score
    property string rank             // "best" or "worst" of his side
    property int goals: 0
    property int cards: 0
    property string sentOff          // said in place of the red card

    property string edge             // the colour of the card's edge
    property bool hasStrip: false    // a strip covers part of the card: how long he is out

    readonly property bool isLow: height < 106 // hides the position, which his place on the pitch names too
    readonly property bool hidesScore: isLow && rating && !comesOn
    readonly property string worry: fitAgain && trouble !== "banned" ? qsTr("Injured until %1").arg(fitAgain)
        : ({ tired: qsTr("Tired"), exhausted: qsTr("Exhausted"), banned: qsTr("Banned"), hurt: qsTr("Slightly injured"), badlyHurt: qsTr("Seriously injured") })[trouble || tiredness] || ""

    readonly property var letters: ({ badly: Theme.fair, never: Theme.poor, best: Theme.good, worst: Theme.poor })
    readonly property var grounds: ({ tired: Theme.fair, exhausted: Theme.alarm })
    readonly property string ground: cards > 1 ? "" : tiredness // below a red card his name could not be read on it

    width: 122; height: 150

    Plate {
        anchors.fill: parent
        radius: 16
        color: Theme.panelLight
        toColor: Theme.panel
        edge: root.edge ? 4 : 2
        edgeColor: root.edge || Theme.sunken
    }
    Picture { // cropped at the sides when the card is low
        x: 50; y: 4
        width: parent.width - x - 4; height: parent.height - 42
        picture: root.face
        sourceSize: Qt.size(height * Theme.pixels, height * Theme.pixels)
        fillMode: Image.PreserveAspectCrop
    }

    // His strength at this position, and his rating in this match.
    Plate { x: 3; y: 3; width: 48; height: root.isLow ? parent.height - 36 : 64; radius: 14; color: Theme.sunken }
    Text {
        x: 5; y: !root.isLow ? 2 : root.hasStrip ? -6 : 8; width: 44; height: 38
        text: root.hidesScore ? root.rating : root.score || ""
        color: root.letters[root.hidesScore ? root.rank : root.suits] || Theme.text
        font { family: Theme.titles; pixelSize: root.hidesScore ? Theme.body : Theme.strong; bold: true }
        fontSizeMode: Text.HorizontalFit
        minimumPixelSize: Theme.least
        horizontalAlignment: Text.AlignHCenter
        verticalAlignment: Text.AlignVCenter
    }
    Text {
        visible: !root.isLow && !(root.hasStrip && root.height < 136)
        x: 4; y: 35; width: 46; height: 30
        text: root.rating || root.position
        color: root.rating ? root.letters[root.rank] || Theme.text : Theme.gold
        font { family: Theme.letters; pixelSize: Theme.tiny; bold: root.rating }
        fontSizeMode: Text.HorizontalFit
        minimumPixelSize: Theme.least
        horizontalAlignment: Text.AlignHCenter
        verticalAlignment: Text.AlignVCenter
    }

    // His name and stamina. The colour behind it shows from afar that he is tired.
    Plate {
        x: 2; y: parent.height - 38; width: parent.width - 4; height: 36
        radius: 14
        color: root.grounds[root.ground] || Theme.sunken
    }
    CloseName { x: 6; y: parent.height - 39; width: root.width - 12; text: root.name; color: root.ground === "tired" ? Theme.ink : Theme.text }
    Plate { x: 10; y: parent.height - 11; width: parent.width - 20; height: 6; radius: 3; color: root.grounds[root.ground] ? Theme.sunken : Theme.edge }
    Plate {
        x: 10; y: parent.height - 11; height: 6; radius: 3
        width: Math.max((parent.width - 20) * Math.min(root.hp, 1), height)
        color: root.tiredness === "exhausted" ? Theme.poor : root.tiredness ? Theme.fair : Theme.good
    }

    // An injury, a ban, or his form.
    Loader {
        active: root.trouble
        x: parent.width - 34; y: -4
        sourceComponent: Plate {
            width: 38; height: 38; radius: 14
            color: root.trouble === "hurt" ? Theme.fair : Theme.alarm
            edge: 2
            edgeColor: Theme.sunken
            Icon { anchors.centerIn: parent; name: root.trouble === "banned" ? "block" : "personal_injury"; size: 28; color: root.trouble === "hurt" ? Theme.ink : Theme.text }
        }
    }
    Picture {
        visible: root.status > 0 && !root.trouble
        x: parent.width - 32; y: 2
        width: 30; height: 30
        picture: visible ? "Sprites/PlayerStatus/" + root.status : ""
    }

    // Goals and cards. A red card covers the whole card, as he plays no more.
    Loader {
        active: root.goals > 0 || root.cards > 0
        anchors.fill: parent
        sourceComponent: Item {
            Row {
                anchors { right: parent.right; rightMargin: 6; bottom: parent.bottom; bottomMargin: 40 }
                Picture { visible: root.cards === 1; width: 28; height: 28; picture: "Sprites/Battle/yellow" }
                Picture { visible: root.goals > 0; width: 30; height: 30; picture: visible ? "Sprites/Battle/goal_" + Math.min(root.goals, 5) : "" }
            }
            Plate { visible: root.cards > 1; anchors.fill: parent; radius: 16; color: Theme.sunken; opacity: 0.72 }
            Picture { visible: root.cards > 1; anchors.horizontalCenter: parent.horizontalCenter; y: 6; width: 54; height: parent.height - 46; picture: "Sprites/Battle/red" }
        }
    }
}
