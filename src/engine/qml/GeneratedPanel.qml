import QtQuick
import Look

// Buttons and facts that code lists, for whoever develops the game.
Overlay {
    property alias title: titleText.text

    Accessible.name: titleText.text

    Rectangle { anchors.fill: parent; color: Theme.night }
    MouseArea { anchors.fill: parent }
    Head {
        id: head
        accent: Theme.versus
        radius: 0
        Caption { id: titleText; rank: "title"; anchors { fill: parent; leftMargin: Theme.inner } }
        CloseButton { id: closeBtn }
    }
    InputBox {
        id: input
        anchors { left: parent.left; right: parent.right; top: head.bottom; margins: Theme.gap }
    }
    ScrollArea {
        anchors { left: parent.left; right: parent.right; top: input.bottom; bottom: parent.bottom; margins: Theme.gap }
        Flow { id: buttons; width: parent.width; spacing: 10 }
        Paragraph { id: facts; horizontalAlignment: Text.AlignLeft; rank: "small" }
    }
}
