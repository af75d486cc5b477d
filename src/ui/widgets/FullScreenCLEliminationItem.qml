import QtQuick
import Look

// A tie of the knockout rounds: its two sides, one below the other, and a line to the next round. Narrow ones show
// badges without names.
Item {
    id: root

    property string own // "home" or "away"
    property string winner
    property bool isShootout: false
    property bool odd: false // the second of two whose winners meet

    readonly property Item column: parent ? parent : root
    readonly property bool isNamed: width > 200

    width: column.width; height: column.itemHeight || 92

    component Side: Item {
        property alias name: nameText.text
        property alias picture: image.picture
        property string score
        property string side
        readonly property bool isOut: root.winner && root.winner !== side

        width: root.width; height: root.height / 2

        Stripe { anchors { fill: parent; margins: 1 } own: root.own === parent.side; odd: true }
        Item {
            id: badge
            x: 6; y: 4; width: height; height: parent.height - 8
            Picture { id: image; anchors.fill: parent; opacity: isOut ? 0.35 : 1 }
        }
        Caption {
            id: nameText
            visible: root.isNamed
            x: badge.width + 14
            width: scoreText.x - x - 8; height: parent.height
            Squeeze.room: width
            rank: "tiny"
            color: root.own === parent.side ? Theme.own : parent.isOut ? Theme.textFaint : Theme.text
            font.bold: root.winner === parent.side
        }
        Caption {
            id: scoreText
            readonly property bool hasStar: parent.score && root.isShootout && root.winner === parent.side
            anchors { right: parent.right; rightMargin: 8 }
            width: Math.min(implicitWidth, root.width - badge.width - 16); height: parent.height
            Squeeze.room: root.width - badge.width - 16
            rank: "small"
            color: parent.isOut ? Theme.textFaint : Theme.text
            font.bold: true
            text: hasStar ? parent.score + "*" : parent.score
            spoken: hasStar ? parent.score + " " + qsTr("pen.", "after a penalty shoot-out") : text
        }
    }

    // A line to the middle between this tie and its neighbour, whose winners meet next.
    Item {
        id: resultLine
        visible: root.column.hasNext === true
        anchors.fill: parent
        Rectangle { id: out; anchors { left: parent.right; verticalCenter: parent.verticalCenter } width: 12; height: 2; color: Theme.edge }
        Rectangle {
            readonly property real way: root.column.slot / 2 || 0
            x: parent.width + 11; y: parent.height / 2 - (root.odd ? way : 0)
            width: 2; height: way
            color: Theme.edge
        }
        Rectangle { visible: !root.odd; x: parent.width + 12; y: parent.height / 2 + (root.column.slot / 2 || 0) - 1; width: 12; height: 2; color: Theme.edge }
    }
    Plate { anchors.fill: parent; radius: 12; color: Theme.panel; edge: 1; edgeColor: Theme.edge }
    Side { id: home; side: "home" }
    Side { id: away; side: "away"; y: root.height / 2 }
}
