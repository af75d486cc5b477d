import QtQuick
import Look

// Where a footballer who is signed today will play, and when he joins.
Column {
    id: root

    property string place         // the position where he would help most
    property bool isNeeded: false // the eleven has nobody for his position
    property bool isBetter: false // stronger than the footballer who plays there now
    property bool waits: false    // he can only join in the next transfer window
    property bool isBrief: false  // leaves out the rule about transfer windows

    width: parent ? parent.width : 560
    spacing: Theme.gap

    Fact {
        id: rivalText
        icon: "groups"
        label: root.isNeeded ? qsTr("Your eleven lacks", "a position follows") : qsTr("Strength as %1", "a position").arg(root.place)
        color: root.isBetter ? Theme.good : Theme.text
    }
    Fact { id: arrivalText; icon: "event"; label: root.waits ? qsTr("He joins in the next window") : qsTr("He joins in a week"); color: root.waits ? Theme.fair : Theme.text }
    Paragraph { visible: root.waits && !root.isBrief; rank: "small"; text: "Footballers join a week after they sign, and only in a transfer window: 2 June to 2 August, or 16 December to 16 January." }
}
