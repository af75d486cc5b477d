import QtQuick
import Look

// In the middle of a place where there is nothing yet, and why.
Column {
    id: root

    property alias icon: symbol.name
    property alias text: label.text

    anchors.centerIn: parent
    width: parent ? Math.min(parent.width - 2 * Theme.inner, 480) : 480
    spacing: Theme.gap

    Icon { id: symbol; anchors.horizontalCenter: parent.horizontalCenter; name: "sports_soccer"; size: 72; color: Theme.textFaint }
    Paragraph { id: label; color: Theme.textSoft }
}
