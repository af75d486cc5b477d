import QtQuick
import Look

// A course: what it improves, and what opens it.
Item {
    id: root

    property string phase: "" // "training", "complete", "open", "closed"
    property int needed: 0    // the level of an ability that opens it
    property int reached: 0   // the footballer's own level of that ability
    property string ability: "" // that it improves
    property string time: ""  // that it takes
    property alias odd: stripe.odd

    width: parent ? parent.width : 640
    height: Math.max(words.height + 32, 128)

    Stripe { id: stripe; anchors.fill: parent; own: root.phase === "training" }
    Picture { id: icon; x: 12; width: 84; height: 84; anchors.verticalCenter: parent.verticalCenter; }
    Column {
        id: words
        anchors { left: icon.right; leftMargin: 14; right: end.left; rightMargin: 12; verticalCenter: parent.verticalCenter }
        spacing: 4
        Paragraph { id: nameText; rank: "strong"; lineHeight: 0.9; horizontalAlignment: Text.AlignLeft }
        Paragraph { id: desText; rank: "small"; horizontalAlignment: Text.AlignLeft }
        Paragraph {
            rank: "small"; font.bold: true; color: Theme.good; horizontalAlignment: Text.AlignLeft
            text: root.ability + " · " + root.time
        }
    }
    Item {
        id: end
        anchors { right: parent.right; rightMargin: 12; verticalCenter: parent.verticalCenter }
        width: Math.max(140, learning.visible ? learning.implicitWidth : 0, done.visible ? done.implicitWidth : 0); height: Theme.touch

        ActionButton { id: btn; anchors.fill: parent; kind: "main"; visible: root.phase === "open"; sound: "" }
        Column {
            anchors.verticalCenter: parent.verticalCenter
            visible: root.phase === "closed"
            width: parent.width
            spacing: 6
            Row {
                anchors.horizontalCenter: parent.horizontalCenter
                spacing: 6
                Caption { height: 34; rank: "strong"; text: root.reached }
                Caption { height: 34; rank: "small"; text: "/" }
                Caption { height: 34; rank: "small"; font.bold: true; text: root.needed }
            }
            FillBar { width: parent.width; height: 14; color: Theme.gold; fill: root.needed ? root.reached / root.needed : 0 }
        }
        Chip { id: learning; anchors.centerIn: parent; visible: root.phase === "training"; icon: "fitness_center"; text: "Learning"; textColor: Theme.own }
        Chip { id: done; anchors.centerIn: parent; visible: root.phase === "complete"; icon: "check"; text: qsTr("Done", "a course"); textColor: Theme.gold }
    }
}
