import QtQuick
import Look

// A page of the game's main bar: a picture behind it, a head with a title, and room for the page between head and bar.
Overlay {
    id: root

    level: "tabs"

    property alias place: backdrop.place
    property alias dim: backdrop.dim
    property alias club: backdrop.club // the club whose ground is shown
    property alias title: titleText.text
    property alias head: headPlace.data // beside the title, from the right
    default property alias body: page.data

    Accessible.name: titleText.text

    Backdrop { id: backdrop; dim: 0.68; framed: true }
    MouseArea { anchors.fill: parent }

    Caption {
        id: titleText
        x: Theme.margin; y: 20
        width: parent.width - 2 * x - headPlace.width
        height: text ? 72 : 0
        rank: "title"
    }
    Row {
        id: headPlace
        anchors { right: parent.right; rightMargin: Theme.margin; verticalCenter: titleText.verticalCenter }
        layoutDirection: Qt.RightToLeft
        spacing: 12
    }
    Item {
        id: page
        anchors {
            left: parent.left; right: parent.right; top: titleText.bottom; bottom: parent.bottom
            leftMargin: Theme.margin; rightMargin: Theme.margin; topMargin: 8
            bottomMargin: Theme.bar + Theme.gap
        }
    }
}
