import QtQuick
import Look

// Compares two sides in five figures. The side that has more gets the green bar, with equal figures the home side.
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
            readonly property real homePart: home + away ? home / (home + away) : 0.5
            readonly property bool homeLeads: home >= away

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
                    color: half.leads ? Theme.good : Theme.textFaint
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
            Half { share: row.homePart; leads: row.homeLeads }
            Caption {
                id: name; anchors.horizontalCenter: parent.horizontalCenter; width: 190; leftPadding: 8; rightPadding: 8; Squeeze.room: width - 16; height: parent.height; rank: "small"
                text: root.names[row.index]; horizontalAlignment: Text.AlignHCenter
            }
            Half { isGuest: true; share: 1 - row.homePart; leads: !row.homeLeads }
            Count { anchors.right: parent.right; number: row.away; trails: row.away < row.home; horizontalAlignment: Text.AlignRight }
        }
    }
}
