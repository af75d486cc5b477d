import QtQuick
import Look

ListPanel {
    title: "Courses"
    accent: Theme.good

    ListArea { id: list; anchors.fill: parent }
}
