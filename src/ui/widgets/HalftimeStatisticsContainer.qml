import QtQuick
import Look

// Compares two sides in five figures. The side that has more gets the brighter bar.
Column {
    id: root

    property var home: [50, 0, 0, 0, 0]
    property var away: [50, 0, 0, 0, 0]
    property real grown: 1 // goes from 0 to 1 while the numbers count up

    readonly property var names: [qsTr("Possession, %"), qsTr("Shots"), qsTr("On target"), qsTr("Corners"), qsTr("Yellow cards")]

    width: parent ? parent.width : 600
    spacing: 3

    Repeater {
        model: 5

        Item {
            id: row

            required property int index
            readonly property real home: root.home[index] || 0
            readonly property real away: root.away[index] || 0
            readonly property real whole: home + away || 1

            component Half: Plate {
                id: half
                property real share // this side's part of both sides' sum
                property bool leads: false
                property bool isGuest: false
                x: isGuest ? row.width - 64 - width : 64
                anchors.verticalCenter: parent.verticalCenter
                width: (row.width - name.width) / 2 - 64; height: 12; radius: 6
                color: Theme.sunken
                Plate {
                    x: half.isGuest ? 0 : parent.width - width
                    width: parent.width * root.grown * half.share; height: parent.height; radius: 6
                    // More cards are bad, so their bar has another colour.
                    color: !half.leads ? Theme.textFaint : row.index === 4 ? Theme.gold : Theme.league
                }
            }
            component Count: Caption {
                property real number
                property bool trails: false
                width: 56; height: parent.height
                rank: "strong"
                text: Math.round(number * root.grown)
                color: trails ? Theme.textSoft : Theme.text
            }

            width: root.width; height: 40

            Count { number: row.home; trails: row.home < row.away }
            Half { share: row.home / row.whole; leads: row.home > row.away }
            Caption {
                id: name; anchors.horizontalCenter: parent.horizontalCenter; width: 190; height: parent.height; rank: "small"
                text: root.names[row.index]; horizontalAlignment: Text.AlignHCenter
            }
            Half { isGuest: true; share: row.away / row.whole; leads: row.away > row.home }
            Count { anchors.right: parent.right; number: row.away; trails: row.away < row.home; horizontalAlignment: Text.AlignRight }
        }
    }
}
