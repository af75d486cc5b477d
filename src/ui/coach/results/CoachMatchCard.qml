import QtQuick
import Look

// The coach's rating in a match, and the experience that it gives him.
Card {
    id: root

    property string verdict
    property string grade // of his rating: "good", "fair", "poor", nothing before the end
    property bool hasBonus: false
    property bool hasPotion: false // one works already, and `potionBtn` sells a stronger one

    readonly property color mood: Theme[grade] || Theme.sunken

    width: parent ? parent.width : 664; height: 112
    accent: Theme.own

    // Several wordings, because the player reads one after every match.
    readonly property var verdicts: ({
        leads: ["You are on the touchline", "Coat on, arms folded", "You have said it all. Twice.", "Your chair is a formality",
                "The pen is behind your ear", "The plan is out of your hands", "Your voice is warming up", "Mind the water bottles",
                "They know what to do. Probably.", "One whistle, and it is not yours"],
        away: ["You are in bed. Your assistant waves.", "Your assistant is wearing your coat", "You are asleep. They had better not be."],
        won: ["A good day to be a coach", "You knew it all along", "The coat stays lucky", "You may smile, briefly",
              "Sleep well, coach", "The board has clapped", "It even looked easy"],
        drawn: ["Half a plan, half a win", "A draw. Frame it?", "A handshake each", "A draw, and a headache",
                "You will think about it"],
        lost: ["The long way home, then", "The radio stays off", "It was good on the board", "The coat takes the blame",
               "Wipe the whiteboard", "You saw it coming, late", "On Monday you begin again"]
    })
    property int week: 0

    Caption {
        x: 136; y: 12; width: root.width - x - (potionBtn.visible ? 190 : 16); height: 40
        font.bold: true
        text: Theme.oneOf(root.verdicts[root.verdict], root.week)
    }

    Touchable {
        id: ratingBtn
        x: 12; y: 12; width: 110; height: 88
        label: "What the rating means"
        sound: ""

        Plate {
            anchors.fill: parent
            radius: 18
            color: root.grade ? root.mood : Theme.sunken
            toColor: root.grade ? Qt.darker(root.mood, 1.1) : Theme.sunken
        }
        Caption { id: scoreText; width: parent.width; height: 66; rank: "huge"; font.pixelSize: 50; color: root.grade ? Theme.ink : Theme.textSoft; horizontalAlignment: Text.AlignHCenter }
        RatingWord { y: 58; width: parent.width; grade: root.grade }
    }
    RatingsPending { visible: !experienceGo.visible && !benchText.visible; match: root.week; x: 136; y: 54; width: parent.width - x - 16; height: 40 }
    Touchable {
        id: experienceGo
        x: 136; y: 12; width: parent.width - x - 190; height: Theme.touch
        label: "Where the experience comes from"
        sound: ""
        shape: Item { parent: experienceGo; x: -8; width: parent.width + 8; height: parent.height }

        Row {
            y: 38
            spacing: 10
            Caption { id: experienceText; height: 48; rank: "title"; color: root.hasBonus ? Theme.gold : Theme.own }
            Caption { height: 48; text: "experience" }
        }
    }
    Caption { id: benchText; x: 136; y: 54; width: parent.width - x - 16; height: 40; color: Theme.textSoft }
    ActionButton {
        id: potionBtn; anchors { right: parent.right; rightMargin: 12 } y: 12; width: 166; kind: "plain"
        picture: root.hasPotion ? "Sprites/Medicine/3" : "Sprites/Medicine/1"; text: "Shop"
    }
}
