import QtQuick
import Look

ListPanel {
    title: "Where were you born?"

    ListArea { id: countries; anchors.fill: parent; spacing: 4 }
}
