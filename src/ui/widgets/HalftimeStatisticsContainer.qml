import QtQuick
import Look

// Two sides in five figures. Whoever has more of one has the bright bar.
Column {
    id: root

    property var home: [50, 0, 0, 0, 0]
    property var away: [50, 0, 0, 0, 0]
    property real grown: 1 // they count up with it, from 0

    readonly property var names: ["Possession, %", "Shots", "On target", "Corners", "Yellow cards"]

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

            component Half: Item {
                y: 30; width: row.width / 2 - 3; height: 10
                Plate { anchors.fill: parent; radius: 5; color: Theme.sunken }
            }

            width: root.width; height: 41

            Caption { anchors.horizontalCenter: parent.horizontalCenter; height: 29; rank: "small"; text: root.names[row.index]; color: Theme.textSoft }
            Caption { height: 29; rank: "strong"; text: Math.floor(row.home * root.grown); color: row.home < row.away ? Theme.textSoft : Theme.text }
            Caption { anchors.right: parent.right; height: 29; rank: "strong"; text: Math.floor(row.away * root.grown); color: row.away < row.home ? Theme.textSoft : Theme.text }
            Half {
                Plate {
                    anchors.right: parent.right
                    width: parent.width * root.grown * (row.home + row.away > 0 ? row.home / row.whole : 0.5); height: 10; radius: 5
                    color: row.home > row.away ? Theme.good : Theme.textFaint
                }
            }
            Half {
                anchors.right: parent.right
                Plate {
                    width: parent.width * root.grown * (row.home + row.away > 0 ? row.away / row.whole : 0.5); height: 10; radius: 5
                    color: row.away > row.home ? Theme.good : Theme.textFaint
                }
            }
        }
    }
}
