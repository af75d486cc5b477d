import QtQuick
import Look

// A place of a line-up, on the pitch or on the bench, with the card of its footballer.
Liftable {
    id: root

    property string position   // short name of the position
    property bool isEmpty: false
    property bool isHeld: false     // its card is held or moving
    property bool isTarget: false   // a held card is over it
    property bool isClosed: false   // the held man may not come here
    property real tall: 124         // height of the card

    readonly property bool isOut: !position && card.missed > 0 // on the bench, and not fit yet

    width: 122; height: tall

    Accessible.ignored: !enabled // another screen lies over it
    Accessible.role: Accessible.Button
    Accessible.name: (isEmpty ? [position] : [card.name, card.position, card.score, card.sentOff || card.worry]).filter(word => word).join(", ")
    Accessible.focusable: liftable
    Accessible.onPressAction: tap()

    Item {
        anchors.centerIn: parent // a list changes the height of its rows
        width: 122; height: root.tall

        Loader {
            active: root.isTarget && !root.isClosed
            anchors { fill: parent; margins: -8 }
            sourceComponent: Plate { radius: 22; color: Theme.gold }
        }
        Loader {
            active: root.isEmpty || root.isHeld
            anchors.fill: parent
            sourceComponent: Plate {
                radius: 16
                color: "#A00B1526"
                edge: 2
                edgeColor: root.activeFocus ? Theme.gold : "#A0FFFFFF"
                Caption { anchors.fill: parent; rank: "strong"; text: root.position; horizontalAlignment: Text.AlignHCenter }
            }
        }
        FormationPlayer {
            id: card
            visible: !root.isEmpty
            height: root.tall
            hasStrip: root.isOut
            opacity: root.isHeld ? 0 : root.isClosed ? 0.45 : 1
            edge: root.activeFocus ? Theme.text : ""
        }
        Loader {
            active: card.hasStrip && !root.isHeld
            y: root.tall - 70
            sourceComponent: Plate {
                width: 122; height: 32
                radius: 12
                color: Theme.alarm
                CloseName { x: 4; y: 2; width: parent.width - 8; text: qsTr("Out %n match|Out %n matches", "", card.missed) }
            }
        }
    }
}
