import QtQuick
import Look

// What the footballer did in a match, and what he has learnt there.
Card {
    id: root

    property string verdict
    property string grade // of the rating: "good", "fair", "poor", nothing before the end
    property bool isThere: true

    readonly property color mood: grade === "poor" ? Theme.low : Theme[grade] || Theme.sunken

    width: parent ? parent.width : 664
    height: isThere ? 232 : 104
    accent: Theme.own

    component Verdict: Caption {
        property string when
        visible: root.verdict === when
        x: 160; y: 10; width: root.width - x - 16; height: 40
        font.bold: true
    }
    Verdict { when: "starts"; text: "You are in the first eleven" }
    Verdict { when: "comesOn"; text: "You wait on the bench, for now" }
    Verdict { when: "firstMatch"; color: Theme.gold; text: "★ Your first match. Never wash that shirt." }
    Verdict { when: "firstGoal"; color: Theme.gold; text: "★ Your first goal. Frame the net." }
    Verdict { when: "best"; color: Theme.gold; text: "★ Star man. Carry no bags today." }
    Verdict { when: "hatTrick"; color: Theme.gold; text: "Three goals. The ball is yours to keep." }
    Verdict { when: "scorer"; text: "On the scoresheet. Somebody call home." }
    Verdict { when: "cleanSheet"; text: "Nothing got past you. Not even a joke." }
    Verdict { when: "sentOff"; color: Theme.poor; text: "Sent off. The shower was still warm." }
    Verdict { when: "great"; text: "They will talk about this until Wednesday" }
    Verdict { when: "good"; text: "A good day at the office" }
    Verdict { when: "fair"; text: "Solid. Nobody noticed a thing." }
    Verdict { when: "poor"; text: "Let us never speak of it again" }

    Touchable {
        id: performanceBtn
        visible: root.isThere
        x: 12; y: 14; width: 132; height: 112
        label: "What the rating means"
        sound: ""

        Plate {
            anchors.fill: parent
            radius: 18
            color: root.grade ? root.mood : Theme.sunken
            toColor: root.grade ? Qt.darker(root.mood, 1.1) : Theme.sunken
        }
        Caption { id: scoreText; width: parent.width; height: 88; rank: "huge"; font.pixelSize: 62; color: root.grade ? Theme.ink : Theme.textSoft; horizontalAlignment: Text.AlignHCenter }
        Caption { y: 80; width: parent.width; height: 26; rank: "tiny"; color: root.grade ? Theme.ink : Theme.textSoft; text: "Rating"; horizontalAlignment: Text.AlignHCenter }
    }
    EvenRow {
        x: 160; y: 48; width: parent.width - x - 12; height: 84
        Figure { id: playTimeText; label: "Played" }
        Figure { id: goalText; label: "Goals" }
        Figure { id: assistText; label: "Assists" }
        Figure { id: stealText; label: "Tackles" }
        Figure { id: blockText; label: "Saves" }
    }

    component Term: Item {
        id: term
        property alias text: value.text
        property alias label: name.text
        width: 76; height: 88
        Caption { id: value; y: 14; width: parent.width; height: 34; font.bold: true; horizontalAlignment: Text.AlignHCenter }
        Caption { id: name; y: 46; width: parent.width; height: 24; rank: "tiny"; horizontalAlignment: Text.AlignHCenter }
    }
    Item {
        id: experienceGo
        x: 12; y: 134; width: parent.width - 24; height: Theme.touch

        Touchable {
            id: prestigeBtn
            width: parent.width - (medicineBtn.visible || medicineUpgradeBtn.visible ? 174 : 0); height: parent.height
            label: "Where the experience comes from"
            sound: ""

            Plate { anchors { fill: parent; topMargin: 4; bottomMargin: 4 } radius: 16; color: Theme.sunken }
            Caption { id: experienceText; x: 8; y: 8; width: 136; height: 44; rank: "title"; color: Theme.gold; horizontalAlignment: Text.AlignHCenter }
            Caption { x: 8; y: 50; width: 136; height: 26; rank: "tiny"; text: "experience"; horizontalAlignment: Text.AlignHCenter }
            Row {
                anchors { right: parent.right; rightMargin: 8 }
                Term { id: baseEXPText; label: "you" }
                Term { id: leaguePrestigeText; label: "stage" }
                Term { id: clubPrestigeText; label: "team" }
                Term { id: medicineText; label: "drink" }
            }
        }
        ActionButton { id: medicineBtn; anchors.right: parent.right; width: 166; kind: "plain"; picture: "Sprites/Medicine/1"; text: "Boost" }
        ActionButton { id: medicineUpgradeBtn; anchors.right: parent.right; width: 166; kind: "plain"; picture: "Sprites/Medicine/3"; text: "Stronger" }
    }
    Caption {
        visible: root.isThere && !root.grade
        x: 12; y: 134; width: parent.width - 24; height: Theme.touch
        rank: "small"
        text: "The marks come after the whistle"
        horizontalAlignment: Text.AlignHCenter
    }
    Item {
        id: benchGo
        x: 12; y: 134; width: parent.width - 24; height: Theme.touch

        Plate { anchors { fill: parent; topMargin: 4; bottomMargin: 4 } radius: 16; color: Theme.sunken }
        Caption { anchors.fill: parent; text: "Nothing learnt today"; horizontalAlignment: Text.AlignHCenter }
    }

    // Without him.
    Icon { visible: !root.isThere; x: 20; height: parent.height; name: "event_seat"; size: 56; color: Theme.textFaint }
    Caption { visible: !root.isThere; x: 96; y: 14; width: parent.width - 112; height: 40; font.bold: true; text: "The best seat in the house" }
    Caption { id: benchText; x: 96; y: 52; width: parent.width - 112; height: 36; color: Theme.textSoft }
}
