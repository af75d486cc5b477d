import QtQuick
import Look

// A footballer as a card: his face, his name, how good he is there, and how he is. What is not said of him is hidden. It can
// be lower than it is here: his face gives way, his name does not.
Item {
    id: root

    property string face             // a picture
    property string name
    property string position
    property int score: 0
    property string suits            // whether he is at home there: "there", "well", "badly" or "never"
    property int status: 0           // his form, from 1 to 5
    property real hp: 1
    property int share: 100          // of his strength that is left today, in percent
    property string wear             // "tiring" before the end, "tired", "exhausted"
    property string trouble          // "banned", "hurt", "badlyHurt"
    property string fitAgain         // the day
    property int missed              // matches until then

    // What the match has brought him.
    property string rating           // below his score, or in its place
    property string rank             // "best" or "worst" of his side
    property int goals: 0
    property int cards: 0

    property string edge             // a colour around him
    property bool isOut: false       // something is said across him: who plays for whom, or until when he is out

    readonly property bool isLow: height < 106 // his place on the pitch names his position too
    readonly property string worry: fitAgain && trouble !== "banned" ? qsTr("Injured until %1").arg(fitAgain) : ({ tiring: "Tired by half time", tired: "Tired", exhausted: "Exhausted", banned: "Banned", hurt: "Slightly injured", badlyHurt: "Badly injured" })[trouble || wear] || ""

    readonly property var letters: ({ badly: Theme.fair, never: Theme.poor, best: Theme.good, worst: Theme.poor })
    readonly property var grounds: ({ tired: Theme.fair, exhausted: Theme.alarm })

    width: 122; height: 150

    Plate {
        anchors.fill: parent
        radius: 16
        color: Theme.panelLight
        toColor: Theme.panel
        edge: root.edge ? 4 : 2
        edgeColor: root.edge || Theme.sunken
    }
    Picture { // as high as there is room; its walls give way, his face does not
        x: 50; y: 4
        width: parent.width - x - 4; height: parent.height - 42
        picture: root.face
        sourceSize: Qt.size(height * Theme.pixels, height * Theme.pixels)
        fillMode: Image.PreserveAspectCrop
    }

    // How good he is in this position, and was in this match: only the first says what a change would bring.
    Plate { x: 3; y: 3; width: today.visible ? today.width + 4 : 48; height: root.isLow ? parent.height - 36 : today.visible ? 94 : 64; radius: 14; color: Theme.sunken }
    Text {
        x: 3; y: !root.isLow ? 2 : root.isOut ? -6 : 8; width: 48; height: 38
        text: (root.isLow && root.rating) || root.score || ""
        color: root.letters[root.isLow && root.rating ? root.rank : root.suits] || Theme.text
        font { family: Theme.titles; pixelSize: root.isLow && root.rating ? Theme.body : Theme.strong; bold: true }
        horizontalAlignment: Text.AlignHCenter
        verticalAlignment: Text.AlignVCenter
    }
    Text {
        visible: !root.isLow && !(root.isOut && root.height < 136)
        x: 3; y: 35; width: 48; height: 30
        text: root.rating || root.position
        color: root.rating ? root.letters[root.rank] || Theme.text : Theme.gold
        font { family: Theme.letters; pixelSize: Theme.tiny; bold: root.rating }
        horizontalAlignment: Text.AlignHCenter
        verticalAlignment: Text.AlignVCenter
    }

    Text { // why somebody else may do more in his place
        id: today
        visible: root.height >= 124 && root.share !== 100 && !root.rating && !root.trouble && !root.isOut
        x: 5; y: 58; width: root.share < 100 ? 52 : 62; height: 26
        text: root.share + "%"
        color: root.share < 100 ? Theme.fair : Theme.good
        font { family: Theme.letters; pixelSize: Theme.tiny; bold: true }
        fontSizeMode: Text.HorizontalFit
        horizontalAlignment: Text.AlignHCenter
        verticalAlignment: Text.AlignVCenter
    }

    // His name, and what is left of his strength. Who is tired is seen from afar.
    Plate {
        x: 2; y: parent.height - 38; width: parent.width - 4; height: 36
        radius: 14
        color: root.grounds[root.wear] || Theme.sunken
    }
    CloseName { x: 8; y: parent.height - 39; room: root.width - 16; text: root.name; color: root.wear === "tired" ? Theme.ink : Theme.text }
    Plate { x: 10; y: parent.height - 11; width: parent.width - 20; height: 6; radius: 3; color: root.grounds[root.wear] ? Theme.sunken : Theme.edge }
    Plate {
        x: 10; y: parent.height - 11; height: 6; radius: 3
        width: Math.max((parent.width - 20) * Math.min(root.hp, 1), height)
        color: root.wear === "exhausted" ? Theme.poor : root.wear ? Theme.fair : Theme.good
    }

    // How he is.
    Loader {
        active: root.trouble
        x: parent.width - 34; y: -4
        sourceComponent: Plate {
            width: 38; height: 38; radius: 14
            color: Theme.alarm
            edge: 2
            edgeColor: Theme.sunken
            Icon { anchors.centerIn: parent; name: root.trouble === "banned" ? "block" : "personal_injury"; size: 28 }
        }
    }
    Picture {
        visible: root.status > 0 && !root.trouble
        x: parent.width - 32; y: 2
        width: 30; height: 30
        picture: visible ? "Sprites/PlayerStatus/" + root.status : ""
    }

    // What he has done. Who was sent off is only there to be missed.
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
