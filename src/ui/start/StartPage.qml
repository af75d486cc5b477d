import QtQuick
import Look

// A page before a career starts: a title, and the same button back on all of them.
Overlay {
    id: root

    property alias title: titleText.text
    property Item beside: null // what stands at the end of the title's line
    default property alias body: page.data

    Accessible.name: titleText.text

    entry: FadeInTransition { duration: 0.2 }
    exit: FadeOutTransition { duration: 0.15 }

    Backdrop { place: "stadium"; dim: 0.76; framed: true }
    MouseArea { anchors.fill: parent }

    IconButton { id: returnBtn; x: 16; y: 10; icon: "arrow_back"; label: "Back"; escapeKey: true }
    Caption {
        id: titleText
        anchors { left: returnBtn.right; leftMargin: 8; right: parent.right; rightMargin: Theme.margin + (root.beside && root.beside.visible ? root.beside.width + 14 : 0); verticalCenter: returnBtn.verticalCenter }
        rank: "title"
        Squeeze.room: width
    }
    Item {
        id: page
        anchors { fill: parent; margins: Theme.margin; topMargin: 104 }
    }
}
