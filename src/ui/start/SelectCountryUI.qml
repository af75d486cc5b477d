import QtQuick
import Look

ListPanel {
    id: root

    property bool ofClub: false

    title: ofClub ? qsTr("Where is your club based?") : qsTr("Where were you born?")

    tabs: InputBox { id: searchField; width: parent.width; placeholder: "Search" }
    ListArea { id: countries; anchors.fill: parent; spacing: 4; most: 1 }
    Empty { id: emptyText; icon: "public"; text: "Not on this list" }
}
