import QtQuick
import Look

// A remedy: what it does, and the button that takes it.
Card {
    id: root

    property alias icon: symbol.name
    property alias title: titleText.text
    property alias gain: gainText.text // what it brings
    property alias gainColor: gainText.color
    property alias note: noteText.text
    property color color: Theme.good
    property alias buttonWidth: end.width
    default property alias button: end.data

    width: parent ? parent.width : 616
    height: Math.max(column.height + 28, 108)

    Icon { id: symbol; x: 14; width: 52; height: parent.height; size: 48; color: root.color }
    Column {
        id: column
        anchors { left: symbol.right; leftMargin: 10; right: end.left; rightMargin: 12; verticalCenter: parent.verticalCenter }
        spacing: 2

        Caption { id: titleText; width: parent.width; height: 36; rank: "strong"; spoken: gainText.text ? text + ": " + gainText.text : text }
        Caption { id: gainText; visible: text; width: parent.width; height: 32; font.bold: true; color: Theme.good }
        Paragraph { id: noteText; visible: text; rank: "small"; lineHeight: 1; horizontalAlignment: Text.AlignLeft }
    }
    Item {
        id: end
        anchors { right: parent.right; rightMargin: 12; verticalCenter: parent.verticalCenter }
        width: 232; height: Theme.touch
    }
}
