import QtQuick
import Look

// A footballer as a card: his face, his name, how good he is there, and how he is. What is not said of him is hidden.
Item {
    id: root

    property string face             // a picture
    property string name
    property string position
    property int score: 0
    property string suits            // whether he is at home there: "there", "well", "badly" or "never"
    property int status: 0           // his form, from 1 to 5
    property real hp: 1
    property string trouble          // "banned", "hurt", "badlyHurt", "exhausted"

    // What the match has brought him.
    property string rating
    property string rank             // "best" or "worst" of his side
    property int goals: 0
    property int cards: 0

    property string edge             // a colour around him

    readonly property var suitColors: ({ there: Theme.text, well: Theme.text, badly: Theme.fair, never: Theme.lackingOnBlue })
    readonly property var troubles: ({ banned: "block", hurt: "medical_services", badlyHurt: "local_hospital", exhausted: "battery_alert" })

    width: 108; height: 124

    Shadow { depth: 8 }
    Plate {
        anchors.fill: parent
        radius: 16
        color: Theme.panelLight
        toColor: Theme.panel
        edge: root.edge ? 4 : 2
        edgeColor: root.edge || Theme.edge
    }
    Picture { x: 4; y: 4; width: 100; height: 100; picture: root.face }

    // How good he is in this position.
    Plate {
        x: 2; y: 2; width: 38; height: 48
        radius: 14
        color: Theme.sunken
        opacity: 0.88
    }
    Caption { x: 2; y: 1; width: 38; height: 30; rank: "small"; font.bold: true; text: root.score || ""; color: root.suitColors[root.suits] || Theme.text; horizontalAlignment: Text.AlignHCenter }
    Caption { x: 2; y: 26; width: 38; height: 22; rank: "tiny"; text: root.position; color: Theme.gold; horizontalAlignment: Text.AlignHCenter }

    // How he is.
    Picture { visible: root.status > 0 && !root.trouble; x: 74; y: 4; width: 30; height: 30; picture: root.status > 0 ? "Sprites/PlayerStatus/" + root.status : "" }
    Plate {
        visible: root.trouble
        x: 68; y: 2; width: 38; height: 38
        radius: 14
        color: Theme.alarm
        Icon { anchors.centerIn: parent; name: root.troubles[root.trouble] || ""; size: 28 }
    }

    // What he has done.
    Column {
        x: 76; y: 38
        spacing: -6
        Picture { visible: root.goals > 0; width: 28; height: 28; picture: root.goals > 0 ? "Sprites/Battle/goal_" + Math.min(root.goals, 5) : "" }
        Picture { visible: root.cards === 1; width: 28; height: 26; picture: "Sprites/Battle/yellow" }
    }

    Plate {
        x: 2; y: 84; width: parent.width - 4; height: 38
        radius: 14
        color: Theme.sunken
        Caption {
            x: 3; y: 0; width: parent.width - 6; height: 28
            rank: "tiny"
            font.bold: true
            minimumPixelSize: Theme.least
            text: root.name
            color: Theme.text
            horizontalAlignment: Text.AlignHCenter
        }
        Plate { x: 8; y: 28; width: parent.width - 16; height: 5; radius: 2.5; color: Theme.edge }
        Plate {
            x: 8; y: 28; height: 5; radius: 2.5
            width: Math.max((parent.width - 16) * Math.min(root.hp, 1), height)
            color: root.hp > 0.25 ? Theme.good : root.hp > 0.05 ? Theme.fair : Theme.poor
        }
    }

    // Sent off: he is only there to be missed.
    Plate {
        visible: root.cards > 1
        anchors.fill: parent
        radius: 16
        color: Theme.sunken
        opacity: 0.72
    }
    Picture { visible: root.cards > 1; anchors.horizontalCenter: parent.horizontalCenter; y: 14; width: 54; height: 72; picture: "Sprites/Battle/red" }

    // His rating, where the world can see it.
    Plate {
        visible: root.rating
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.top; bottomMargin: -14 }
        width: Math.max(56, ratingText.implicitWidth + 20); height: 32
        radius: 16
        color: root.rank === "best" ? Theme.good : root.rank === "worst" ? Theme.alarm : Theme.sunken
        edge: 2
        edgeColor: Theme.edge
        Caption { id: ratingText; anchors.centerIn: parent; rank: "small"; font.bold: true; text: root.rating; color: root.rank === "best" ? Theme.ink : Theme.text }
    }
}
