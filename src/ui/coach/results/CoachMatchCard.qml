import QtQuick
import Look

// What the coach was worth in a match, and what it has taught him.
Card {
    id: root

    property string verdict
    property string grade // of his rating: "good", "fair", "poor", nothing before the end
    property string reason // what decided the match
    property bool hasBonus: false

    readonly property color mood: grade === "poor" ? Theme.low : Theme[grade] || Theme.sunken

    width: parent ? parent.width : 664; height: reason ? 150 : 112
    accent: Theme.own

    // Several ways to say it, for somebody who sits there for forty years.
    readonly property var verdicts: ({
        leads: ["You are on the touchline", "Coat on, arms folded", "You have said it all. Twice.", "Your chair is a formality",
                "The pen is behind your ear", "The plan is out of your hands", "Your voice is warming up", "Mind the water bottles",
                "They know what to do. Probably.", "One whistle, and it is not yours"],
        away: ["You are in bed. Your assistant waves.", "Your assistant is wearing your coat", "You are asleep. They had better not be."],
        won: ["They will say it was you", "It was on the whiteboard", "You knew it all along", "The coat stays lucky",
              "You may smile, briefly", "Sleep well, coach", "The board has clapped", "It even looked like the plan"],
        drawn: ["Half a plan, half a point", "One point. Frame it?", "Nobody was outwitted", "A point, and a headache",
                "You will think about it"],
        lost: ["They will say it was you", "The long way home, then", "The radio stays off", "It was good on the board",
               "The coat takes the blame", "Wipe the whiteboard", "You saw it coming, late", "On Monday you begin again"]
    })
    readonly property var reasons: ({
        outwits: ["Your tactic had the answer to theirs.", "Your tactic fitted theirs like a key.",
                  "Your tactic beat theirs. The players helped.", "Whatever they tried, your tactic was there before."],
        stronger: ["You had the better eleven.", "Man for man, yours were better.", "On paper you were stronger, and the grass can read.",
                   "Your eleven simply had more in them."],
        lucky: ["Little between you. The ball was on your side.", "An even match. The post was a friend of yours.",
                "It could have gone either way, and went yours."],
        short: ["A red card makes a long afternoon.", "One man sent off is one too few.", "With ten men even a good plan has a hole in it."],
        outwitted: ["Their tactic had the answer to yours.", "Your tactic ran straight into theirs.",
                    "Against their tactic yours was the wrong one.", "They had read your tactic to the last page."],
        unsuited: ["Your tactic does not suit your formation.", "Your tactic and your formation do not get on.",
                   "This formation wants another tactic."],
        weaker: ["They had the better eleven.", "Man for man, theirs were better.", "The plan was sound. Their eleven were stronger.",
                 "They had more in their legs, all eleven of them.", "Nobody outwitted you. They were simply better."],
        flat: ["Your men were not at their best.", "The plan was sound. Your men had an off day.", "On another day they play better, all eleven."],
        unlucky: ["The plan was right. The ball was not.", "An even match. The post was a friend of theirs.",
                  "Little between you. Ask the crossbar."]
    })
    property int week: 0

    Caption {
        x: 136; y: 12; width: root.width - x - (potionBtn.visible ? 190 : 16); height: 40
        font.bold: true
        text: Theme.oneOf(root.verdicts[root.verdict], root.week)
    }
    Caption {
        x: 16; y: 106; width: root.width - 2 * x; height: 36
        rank: "small"
        text: Theme.oneOf(root.reasons[root.reason], root.week)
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
        Caption { y: 58; width: parent.width; height: 26; rank: "tiny"; color: root.grade ? Theme.ink : Theme.textSoft; text: "Rating"; horizontalAlignment: Text.AlignHCenter }
    }
    MarksLater { visible: !experienceGo.visible && !benchText.visible; match: root.week; x: 136; y: 54; width: parent.width - x - 16; height: 40 }
    Touchable {
        id: experienceGo
        x: 136; y: 12; width: parent.width - x - 190; height: Theme.touch
        label: "Where the experience comes from"
        sound: ""

        Row {
            y: 38
            spacing: 10
            Caption { id: experienceText; height: 48; rank: "title"; color: root.hasBonus ? Theme.gold : Theme.own }
            Caption { height: 48; text: "experience" }
        }
    }
    Caption { id: benchText; x: 136; y: 54; width: parent.width - x - 16; height: 40; color: Theme.textSoft }
    ActionButton { id: potionBtn; anchors { right: parent.right; rightMargin: 12 } y: 12; width: 166; kind: "plain"; picture: "Sprites/Medicine/1"; text: "Boost" }
}
