import QtQuick
import Look

// What the footballer did in a match, and the experience that it gives him.
Card {
    id: root

    property string verdict
    property string grade // of the rating: "good", "fair", "poor", nothing before the end
    property bool isThere: true
    property bool isOver: false
    property bool takenOff: false
    property string side // the icon of his club or country

    readonly property color mood: Theme[grade] || Theme.sunken

    width: parent ? parent.width : 664
    height: !isThere ? Math.max(172, benchText.y + benchText.height + 14) : grade ? 232 : 142 // rating and experience need more room
    accent: Theme.own

    // Several wordings, because the player reads one in every match.
    readonly property var verdicts: ({
        starts: ["You are in the first eleven", "Your shirt, your peg, your afternoon", "The coach read your name out first",
                 "Laces tied. You start.", "Your name is on the board, spelt correctly", "From the first minute, if you please",
                 "No bench for you today"],
        comesOn: ["You wait on the bench, for now", "A warm seat, and a warm coat", "Tracksuit on, ears open",
                  "The bench has the best view", "Keep moving. It may be you."],
        firstMatch: ["★ Your first match. Never wash that shirt."],
        firstMatchAndGoal: ["★ Your first match, and a goal!"],
        firstGoal: ["★ Your first goal. Frame the net."],
        best: ["★ Star man. Carry no bags today.", "★ The best of twenty-two", "★ They sang your name, nearly right",
               "★ Best on the pitch. Your bath is run.", "★ The photographer asked for your good side"],
        hatTrick: ["Three goals. The ball is yours to keep.", "Three. Your mother has stopped counting.",
                   "A hat-trick. Somebody find him a shelf."],
        scorer: ["On the scoresheet. Somebody call home.", "The net moved, and it was you", "One for the scrapbook",
                 "You owe the whole bench a drink", "You scored. The rest was decoration."],
        cleanSheet: ["Nothing got past you. Not even a joke.", "The net is as good as new", "They knocked. You were in.",
                     "A clean sheet to be proud of", "Shut, locked, and the key in your sock"],
        sentOff: ["Sent off. The shower was still warm.", "Sent off, with time to read the programme",
                  "You left early. The referee insisted."],
        great: ["They will talk about this until Wednesday", "You made it look easy. It was not.", "Even the grass stood up",
                "The bus driver asked for your autograph", "Somebody will name a dog after you"],
        good: ["A good day at the office", "The coach nodded. Twice.", "Tidy work. Supper is earned.",
               "That will do nicely", "Your mother saw all of it"],
        fair: ["Solid. Nobody noticed a thing.", "Neither hero nor headline", "You were there. There are witnesses.",
               "An ordinary day. Toast without butter.", "You had little of the ball today"],
        takenOff: ["Taken off: others need minutes too", "Taken off to let another man play", "Taken off: the coach tries the bench"],
        poor: ["Let us never speak of it again", "Luckily the film of it is lost", "Your shirt played well",
               "Tomorrow there is training", "The ball has filed a complaint"]
    })
    property int match: 0 // how many matches he has played: chooses a wording when he plays
    property int week: 0  // chooses a wording when he does not play

    Spoken { text: !root.isOver ? "" : root.isThere ? [qsTr("Your rating: %1").arg(scoreText.text), playTimeText.spoken, goalText.spoken, assistText.spoken].join(". ") : benchText.text }
    Caption {
        x: 160; y: 10; width: root.width - x - 16; height: 40
        Squeeze.room: width
        font.bold: true
        text: Theme.oneOf(root.verdicts[root.verdict], root.match)
        color: text[0] === "★" || root.verdict === "hatTrick" ? Theme.gold : root.verdict === "sentOff" ? Theme.lackingOnBlue : Theme.text
    }

    Touchable {
        id: performanceBtn
        visible: root.isThere
        x: 12; y: 14; width: 132; height: 112
        label: "What the rating means"
        interactable: root.grade // there is none before the end
        sound: ""

        Plate {
            anchors.fill: parent
            radius: 18
            color: root.grade ? root.mood : Theme.sunken
            toColor: root.grade ? Qt.darker(root.mood, 1.1) : Theme.sunken
        }
        Caption { id: scoreText; width: parent.width; height: 88; rank: "huge"; font.pixelSize: 62; color: root.grade ? Theme.ink : Theme.textSoft; horizontalAlignment: Text.AlignHCenter }
        RatingWord { y: 80; width: parent.width; grade: root.grade }
    }
    EvenRow {
        x: 160; y: 48; width: parent.width - x - 12; height: 84
        Figure { id: playTimeText; readonly property real part: 1.25; label: root.takenOff ? qsTr("Taken off") : qsTr("Played") }
        Figure { id: goalText; label: "Goals" }
        Figure { id: assistText; label: "Assists" }
        Figure { id: stealText; readonly property real part: 1.25; label: "Tackles" }
        Figure { id: blockText; label: "Saves" }
        Figure { id: bonusText; label: qsTr("Top 3", "money for the best three of a side"); color: Theme.good }
    }

    component Term: Item {
        property alias text: value.text
        property alias label: name.text
        width: 76; height: 88
        Caption { id: value; y: 14; width: parent.width; height: 34; font.bold: true; horizontalAlignment: Text.AlignHCenter }
        Caption { id: name; y: 46; width: parent.width; Squeeze.room: width; height: 24; rank: "tiny"; horizontalAlignment: Text.AlignHCenter }
    }
    Item {
        id: experienceGo
        x: 12; y: 134; width: parent.width - 24; height: Theme.touch

        Touchable {
            id: prestigeBtn
            width: parent.width - (medicineBtn.visible || medicineUpgradeBtn.visible ? medicineBtn.width + 8 : 0); height: parent.height
            label: "Where the experience comes from"
            sound: ""

            Plate { anchors { fill: parent; topMargin: 4; bottomMargin: 4 } radius: 16; color: Theme.sunken }
            Caption { id: experienceText; x: 8; y: 8; width: 136; height: 44; rank: "title"; color: Theme.gold; horizontalAlignment: Text.AlignHCenter }
            Caption { x: 8; y: 50; width: 136; height: 26; rank: "tiny"; text: "experience"; horizontalAlignment: Text.AlignHCenter }
            Row {
                anchors { right: parent.right; rightMargin: 8 }
                Term { id: baseEXPText; label: qsTr("you", "his level and his rating") }
                Term { id: leaguePrestigeText; label: qsTr("match", "how big the competition is") }
                Term { id: clubPrestigeText; label: qsTr("team", "how big the club is") }
                Term { id: medicineText; label: "potion" }
                Term { id: totalPrestigeText; label: qsTr("in all", "all factors of the experience together") }
            }
        }

        // Has no word when a potion has worked, because there are five figures then.
        component ToShop: ActionButton {
            anchors.right: parent.right
            width: medicineText.visible ? Theme.touch : 166
            kind: "plain"
            text: medicineText.visible ? "" : qsTr("Shop")
            label: "Shop"
        }
        ToShop { id: medicineBtn; picture: "Sprites/Medicine/1" }
        ToShop { id: medicineUpgradeBtn; picture: "Sprites/Medicine/3" }
    }
    Item {
        id: benchGo
        x: 12; y: 134; width: parent.width - 24; height: Theme.touch

        Plate { anchors { fill: parent; topMargin: 4; bottomMargin: 4 } radius: 16; color: Theme.sunken }
        Caption { anchors.fill: parent; text: "Nothing learnt today"; horizontalAlignment: Text.AlignHCenter }
    }

    // Shown when he does not play.
    // A fixed width, because the height of the card depends on the lines beside him.
    Bust { id: portrait; visible: !root.isThere; width: 215; side: root.side }
    Caption {
        readonly property var words: ["The best seat in the house", "They had to manage without you", "Your shirt stayed ironed",
                                      "You would have passed to the left", "Not one grass stain on you", "Nobody clapped harder",
                                      "You know how you would have done it", "Ninety minutes of fresh air", "Your boots had the day off",
                                      "You saw more than the referee", "It looked easy from there",
                                      "You kicked every ball in your head", "Nobody asked for your shirt"]
        visible: !root.isThere
        x: benchText.x; y: 14; width: benchText.width; height: 40
        font.bold: true
        text: Theme.oneOf(words, root.week)
    }
    Paragraph { id: benchText; visible: !root.isThere; x: portrait.width + 12; y: 52; width: parent.width - x - 16; rank: "small"; color: Theme.textSoft; horizontalAlignment: Text.AlignLeft }
}
