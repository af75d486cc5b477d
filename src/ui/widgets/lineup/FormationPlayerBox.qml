import QtQuick
import Look

// A place of a line-up, on the pitch or on the bench, with the card of whoever has it.
Liftable {
    id: root

    property string position   // what is played here
    property bool isEmpty: false
    property bool isHeld: false     // its man is on his way
    property bool isTarget: false   // somebody is held over it
    property string offer           // how good the held one would be here
    property string suits           // and whether it suits him, as on a card; "no" when he may not come here
    property string fixed           // why nobody moves him

    readonly property var colors: ({ there: Theme.good, well: Theme.good, badly: Theme.fair, never: Theme.poor, no: Theme.textFaint })
    readonly property color light: colors[suits] || "transparent"

    width: 108; height: 124

    Accessible.ignored: !enabled // another screen lies over it
    Accessible.role: Accessible.Button
    Accessible.name: isEmpty ? position : [card.name, card.position, card.score].join(", ")
    Accessible.focusable: liftable
    Accessible.onPressAction: tap()

    Item {
        anchors { centerIn: parent; verticalCenterOffset: root.height > 140 ? 6 : 0 } // a list gives its rows its own height
        width: 108; height: 124

        // Where he would stand is lit in the colour that says how well.
        Plate {
            visible: root.suits && root.suits !== "no"
            anchors { fill: parent; margins: root.isTarget ? -12 : -7 }
            radius: 22
            color: root.light
            opacity: root.isTarget ? 1 : 0.75
        }
        Plate {
            visible: root.isEmpty || root.isHeld
            anchors.fill: parent
            radius: 16
            color: "#A00B1526"
            edge: 2
            edgeColor: root.activeFocus ? Theme.gold : "#A0FFFFFF"
            Caption { anchors.fill: parent; rank: "strong"; text: root.position; horizontalAlignment: Text.AlignHCenter }
        }
        FormationPlayer {
            id: card
            visible: !root.isEmpty
            opacity: root.isHeld ? 0 : root.suits === "no" ? 0.45 : 1
            edge: root.activeFocus ? Theme.text : ""
        }
        Plate {
            visible: root.offer
            x: 56; y: -8 // beside what his rival is worth
            width: 60; height: 44
            radius: 18
            color: root.light
            edge: 3
            edgeColor: Theme.sunken
            Caption { anchors.fill: parent; rank: "strong"; text: root.offer; color: Theme.ink; horizontalAlignment: Text.AlignHCenter }
        }
    }
}
