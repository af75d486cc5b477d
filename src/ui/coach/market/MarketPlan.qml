import QtQuick
import Look

// Where a footballer who is signed today will play, and when he joins.
Column {
    id: root

    property string place         // where he helps out, when the formation has none for him
    property bool isNeeded: false // the eleven has nobody for his position
    property bool isBetter: false // better than the footballer who plays there now
    property bool waits: false    // he can only join in the next transfer window
    property bool isBrief: false  // leaves out the rule about transfer windows

    width: parent ? parent.width : 560
    spacing: Theme.gap

    Fact {
        id: rivalText
        icon: "groups"
        label: root.isNeeded ? qsTr("Your eleven lacks", "a position follows")
             : root.place ? (root.isBetter ? qsTr("As %1 he is better than", "the name of a footballer follows") : qsTr("As %1 not better than", "the name of a footballer follows")).arg(root.place)
             : root.isBetter ? qsTr("In equal form better than", "the name of a footballer follows") : qsTr("Not better than", "the name of a footballer follows")
        color: root.isBetter ? Theme.good : Theme.text
    }
    Fact { id: arrivalText; icon: "event"; label: root.waits ? qsTr("He joins in the next window") : qsTr("He joins in a week"); color: root.waits ? Theme.fair : Theme.text }
    Paragraph { visible: root.waits && !root.isBrief; rank: "small"; text: "Footballers join a week after they sign, and only in a transfer window: 2 June to 2 August, or 16 December to 16 January." }
}
