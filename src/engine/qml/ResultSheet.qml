import QtQuick
import Look

// What a turn has brought: a full page in the colour of its competition, with one button that leads on.
Overlay {
    id: root

    level: "results"

    property string competition: "league" // or continental, world_cup, versus
    property string place // where it happened: "stadium", "stage"; it is seen behind the upper end
    property string ground // or the picture of a ground of its own, of a height of its own
    property real groundHeight: 400
    readonly property real pageY: page.y
    property alias title: titleText.text
    property alias titleColor: titleText.color
    property alias note: noteText.text // below the title
    property alias buttonText: nextBtn.text
    property alias buttonNote: nextBtn.note
    property real buttonWidth: 420
    property real titleMargin: Theme.margin // more where something stands beside it
    property real titleDrop: 0 // and lower, where that is a card
    property alias air: air.data // behind all that is written
    default property alias body: page.data

    Accessible.name: titleText.text

    // The next one is there before this one is gone, so that nothing below shines through.
    entry: FadeInTransition { duration: 0.12 }
    exit: FadeOutTransition { duration: 0.25 }

    Backdrop { place: root.competition; dim: 0.48; framed: true; around: root.ground ? "grass" : root.place || "stadium" }
    Picture { visible: root.place; opacity: 0.38; width: parent.width; height: 400; picture: root.place ? "Sprites/Horizon/" + root.place : "" }
    Ground { visible: root.ground; height: root.groundHeight; picture: root.ground }
    MouseArea { anchors.fill: parent }
    Item { id: air; anchors.fill: parent }

    Caption {
        id: titleText
        z: 1 // a page may let light fall as far as here
        x: root.titleMargin; y: (noteText.visible ? 8 : 24) + root.titleDrop
        width: parent.width - 2 * x; height: noteText.visible ? 56 : 72
        rank: "title"
        horizontalAlignment: Text.AlignHCenter
    }
    Caption {
        id: noteText
        z: 1
        visible: text
        x: root.titleMargin; y: 62 + root.titleDrop
        width: parent.width - 2 * x; height: 28
        rank: "small"
        color: Theme.text
        horizontalAlignment: Text.AlignHCenter
    }
    Item {
        id: page
        anchors {
            left: parent.left; right: parent.right; top: titleText.bottom; bottom: nextBtn.top
            margins: Theme.margin; topMargin: noteText.visible ? 40 : 8; bottomMargin: Theme.gap
        }
    }
    ActionButton {
        id: nextBtn
        z: 2 // also over what a page puts on top of itself
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: root.height > 1.8 * root.width ? 52 : 32 } // clear of a tall phone's edge
        width: root.buttonWidth; height: 96
        text: "Continue"
        enterKey: true
        escapeKey: true // there is no way back
        sound: "next_step"
    }
}
