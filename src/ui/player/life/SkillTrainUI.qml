import QtQuick
import Look

ListPanel {
    title: "Skills"
    accent: Theme.good

    ListArea { id: list; anchors.fill: parent }
}
