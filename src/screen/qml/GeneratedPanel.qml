import QtQuick
import Look

// Buttons and facts that code lists, for developers of the game.
Overlay {
    id: root

    property alias title: titleText.text
    property alias pinned: pinnedColumn.data // stays while the rest scrolls
    property alias buttons: buttonRow.data
    default property alias body: area.body

    Accessible.name: titleText.text

    Rectangle { anchors { fill: parent; leftMargin: -Theme.side; rightMargin: -Theme.side } color: Theme.night }
    MouseArea { anchors.fill: parent }
    Head {
        id: head
        accent: Theme.versus
        radius: 0
        Caption { id: titleText; rank: "title"; anchors { fill: parent; leftMargin: Theme.inner; rightMargin: Theme.touch } }
        CloseButton { id: closeBtn }
    }
    Column {
        id: pinnedColumn
        anchors { left: parent.left; right: parent.right; top: head.bottom; margins: Theme.gap }
        spacing: Theme.gap
    }
    ScrollArea {
        id: area
        anchors {
            left: parent.left; right: parent.right; top: pinnedColumn.bottom
            bottom: buttonRow.visible ? buttonRow.top : parent.bottom
            margins: Theme.gap
        }
    }
    ButtonRow { id: buttonRow }
}
