import QtQuick
import Look

// A footballer on a match sheet: his position, face, name, goals and cards, and his rating. The guests' half is
// mirrored.
Item {
    id: root

    property bool mirrored: false
    property bool own: false
    property bool mvp: false
    property bool stayed: true // played until the end
    readonly property color letters: mvp ? Theme.gold : own ? (stayed ? Theme.own : Theme.deep(Theme.own, 0.2))
                                                      : stayed ? Theme.text : Theme.textFaint

    height: parent ? parent.height : 44

    Row {
        id: row
        anchors { fill: parent; leftMargin: 6; rightMargin: 6 }
        layoutDirection: root.mirrored ? Qt.RightToLeft : Qt.LeftToRight
        spacing: 5

        Caption { id: roleText; width: 42; Squeeze.room: width; height: parent.height; rank: "tiny"; color: root.own ? Theme.own : Theme.textFaint; horizontalAlignment: root.mirrored ? Text.AlignRight : Text.AlignLeft }
        Picture { id: face; width: 38; height: 38; anchors.verticalCenter: parent.verticalCenter }
        Caption {
            id: nameText
            readonly property real room: parent.width - 42 - 38 - 44 - 15 - (marks.width ? marks.width + 5 : 0)
            width: Math.min(Math.ceil(implicitWidth) + 1, room); height: parent.height
            Squeeze.room: room
            rank: "tiny"; font.bold: root.own || root.mvp
            color: root.letters
            horizontalAlignment: root.mirrored ? Text.AlignRight : Text.AlignLeft
        }
        Row {
            id: marks
            anchors.verticalCenter: parent.verticalCenter
            layoutDirection: row.layoutDirection
            spacing: -4 // the marks overlap, so that a long name stays readable beside two of them
            Picture { id: cardImg; visible: false; width: 18; height: 24 }
            Picture { id: goalImg; visible: false; width: 26; height: 26 }
            Picture { id: captainImg; visible: false; width: 24; height: 24; picture: "Sprites/Mark/captain" }
        }
        Item { // keeps the goals and cards beside his name, and the rating at the end of the row
            width: 44 + nameText.room - nameText.width; height: parent.height
            Caption {
                id: scoreText; x: root.mirrored ? 0 : parent.width - width; width: 44; height: parent.height; rank: "body"; font.bold: true
                color: root.letters; horizontalAlignment: Text.AlignHCenter
            }
        }
    }
}
