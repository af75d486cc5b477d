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

    component Verdict: Caption {
        property string when
        visible: root.verdict === when
        x: 136; y: 12; width: root.width - x - (potionBtn.visible ? 190 : 16); height: 40
        font.bold: true
    }
    Verdict { when: "leads"; text: "You are on the touchline" }
    Verdict { when: "away"; text: "You are in bed. Your assistant waves." }
    Verdict { when: "won"; text: "They will say it was you" }
    Verdict { when: "drawn"; text: "Half a plan, half a point" }
    Verdict { when: "lost"; text: "They will say it was you" }

    component Reason: Caption {
        property string when
        visible: root.reason === when
        x: 16; y: 106; width: root.width - 2 * x; height: 36
        rank: "small"
    }
    Reason { when: "outwits"; text: "Your tactic had the answer to theirs." }
    Reason { when: "stronger"; text: "You had the better eleven." }
    Reason { when: "lucky"; text: "Little between you. The ball was on your side." }
    Reason { when: "short"; text: "A red card makes a long afternoon." }
    Reason { when: "outwitted"; text: "Their tactic had the answer to yours." }
    Reason { when: "unsuited"; text: "Your tactic does not suit your formation." }
    Reason { when: "weaker"; text: "They had the better eleven." }
    Reason { when: "unlucky"; text: "The plan was right. The ball was not." }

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
    Caption { visible: !experienceGo.visible && !benchText.visible; x: 136; y: 54; width: parent.width - x - 16; height: 40; rank: "small"; text: "The marks come after the whistle" }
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
