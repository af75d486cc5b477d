import QtQuick
import Look

// A club in its colours, with its league, its results and the board's target.
Card {
    id: root

    property bool isJudged: false // the rank can be compared with the board's target
    property bool isTooLow: false // the rank is lower than the board's target
    property bool isOver: false   // the season is over
    property bool isContractEnding: false // the contract ends soon
    readonly property string side: clubIcon.picture

    width: parent ? parent.width : 664; height: terms.y + terms.height + 12

    Colours { id: colours; width: 224; side: clubIcon.picture }
    Item {
        x: 20
        width: colours.x - x + 8; height: parent.height

        Picture { id: clubIcon; y: 18; width: 88; height: 88 }
        Column {
            anchors { left: clubIcon.right; leftMargin: 16; right: parent.right; verticalCenter: clubIcon.verticalCenter }
            Caption { id: clubNameText; width: parent.width + 56; height: 50; rank: "title"; color: Theme.own }
            Caption { id: leagueText; width: parent.width; height: 34; color: Theme.textSoft }
        }
        EvenRow {
            y: 124
            width: parent.width - 20; height: 84
            Figure { id: rankText; label: "Rank"; color: !root.isJudged ? Theme.gold : root.isTooLow ? Theme.poor : Theme.own }
            Figure { id: winText; label: "Won" }
            Figure { id: drawText; label: "Drawn" }
            Figure { id: loseText; label: "Lost" }
        }
        Column {
            id: terms
            y: 216
            width: parent.width - 44

            component Term: Item {
                property alias label: name.text
                property alias text: value.text
                property alias color: value.color
                width: parent.width; height: 36
                Caption { id: name; height: parent.height; rank: "small"; spoken: text + ": " + value.spoken }
                Caption {
                    id: value; anchors.right: parent.right; width: Math.min(implicitWidth, parent.width - name.width - 12)
                    height: parent.height; rank: "small"; font.bold: true; color: Theme.text
                    Accessible.ignored: true // read with its name
                }
            }

            Caption { height: 36; rank: "small"; text: "The board wants"; spoken: text + ": " + clubTargetText.spoken }
            Flow {
                width: parent.width + 40; spacing: 10 // a verdict that has no room beside the target stands below it
                TextMetrics { id: whole; font: clubTargetText.font; text: clubTargetText.text }
                Paragraph {
                    id: clubTargetText
                    width: Math.min(Math.ceil(whole.advanceWidth) + 2, parent.width)
                    maximumLineCount: 2; Squeeze.room: parent.width
                    Accessible.ignored: true
                    font.bold: true; lineHeight: 1; horizontalAlignment: Text.AlignLeft
                }
                Chip {
                    id: verdict
                    visible: root.isJudged
                    text: root.isTooLow ? qsTr("Too low", "the rank") : root.isOver ? qsTr("Reached") : qsTr("On course")
                    color: Theme.sunken
                    textColor: root.isTooLow ? Theme.poor : Theme.own
                }
            }
            Term { id: contractText; label: "Contract ends"; color: root.isContractEnding ? Theme.poor : Theme.text }
        }
    }
}
