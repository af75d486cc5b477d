import QtQuick
import Look

// The season that is being played.
Card {
    id: root

    property bool keeper: false

    width: parent ? parent.width : 632
    height: 252
    accent: Theme.gold

    Row {
        x: 20; y: 16
        width: parent.width - 2 * x; height: 44
        spacing: 14

        Caption { id: yearText; height: parent.height; rank: "strong"; color: Theme.gold }
        Picture { id: clubIcon; visible: picture; width: 40; height: 40; anchors.verticalCenter: parent.verticalCenter }
        Caption { id: clubText; width: parent.width - x; height: parent.height }
    }
    EvenRow {
        x: 12; y: 68
        width: parent.width - 2 * x
        Figure { id: goalText; visible: !root.keeper; label: "goals"; color: Theme.gold }
        Figure { id: assistText; visible: !root.keeper; label: "assists"; color: Theme.gold }
        Figure { id: stealText; visible: !root.keeper; label: "tackles"; color: Theme.gold }
        Figure { id: blockText; visible: root.keeper; label: "saves"; color: Theme.gold }
        Figure { id: zeroKeeperText; visible: root.keeper; label: "clean sheets"; color: Theme.gold }
    }
    EvenRow {
        x: 12; y: 158
        width: parent.width - 2 * x
        Figure { id: gameText; label: "matches" }
        Figure { id: substituteText; label: "as a substitute" }
        Figure { id: mvpText; label: "star man" }
    }
}
