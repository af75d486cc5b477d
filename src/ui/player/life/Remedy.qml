import QtQuick
import Look

// One way out of a trouble. It stands above the button that takes it; those beside it are as high.
Card {
    id: root

    property alias icon: symbol.name
    property alias title: titleText.text
    property alias gain: gainText.text // what he has of it
    property alias note: noteText.text
    property color color: Theme.good

    implicitHeight: column.height + 2 * column.y
    height: Math.max(...Theme.cells(parent).map(cell => cell.implicitHeight))

    Column {
        id: column
        x: 14; y: 18
        width: parent.width - 2 * x
        spacing: 8

        Icon { id: symbol; anchors.horizontalCenter: parent.horizontalCenter; size: 64; color: root.color }
        Paragraph { id: titleText; rank: "strong"; lineHeight: 0.95 }
        Paragraph { id: gainText; visible: text; font.bold: true; color: root.color }
        Paragraph { id: noteText; rank: "small" }
    }
}
