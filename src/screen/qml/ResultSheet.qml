import QtQuick
import Look

// One result of a turn: a full page in the colour of its competition, with one button that leads on.
Overlay {
    id: root

    level: "results"

    property string competition: "league" // or continental, world_cup, versus
    property string place // where it happened: "stadium", "stage"; shown behind the upper end
    property string ground // or the picture of a club's ground, `groundHeight` high
    property real groundHeight: 400
    readonly property real pageY: page.y
    readonly property real buttonY: nextBtn.y
    property alias title: titleText.text
    property alias titleColor: titleText.color
    property alias note: noteText.text // below the title
    property alias buttonText: nextBtn.text
    property alias buttonNote: nextBtn.note
    property alias sound: nextBtn.sound
    property alias escapeLeads: nextBtn.escapeKey // false where the button decides something
    property real buttonWidth: 420
    property real titleMargin: Theme.margin // more where something stands beside it
    property real titleEndMargin: titleMargin
    property real titleDrop: 0 // moves the title down, where a card stands beside it
    property alias air: air.data // behind all texts
    default property alias body: page.data

    Accessible.name: titleText.text
    Accessible.description: qsTr("Enter: %1").arg(nextBtn.text)

    // The next page appears faster than this one fades out, so that nothing below shines through.
    entry: FadeInTransition { duration: 0.12 }
    exit: FadeOutTransition { duration: 0.25 }

    Backdrop { place: root.competition; dim: 0.48; framed: !root.ground; around: root.place || "stadium" }
    Picture { visible: root.place; opacity: 0.38; width: parent.width; height: 400; picture: root.place ? "Sprites/Horizon/" + root.place : "" }
    Ground { visible: root.ground; height: root.groundHeight; picture: root.ground }
    MouseArea { anchors.fill: parent }
    Item { id: air; anchors.fill: parent }

    Caption {
        id: titleText
        z: 1 // above the light that a page may throw up to here
        x: root.titleMargin; y: (noteText.visible ? 8 : 24) + root.titleDrop
        width: parent.width - x - root.titleEndMargin; height: noteText.visible ? 56 : 72
        rank: "title"
        horizontalAlignment: Text.AlignHCenter
    }
    Caption {
        id: noteText
        z: 1
        visible: text
        x: root.titleMargin; y: 62 + root.titleDrop
        width: parent.width - x - root.titleEndMargin; height: 28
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
        z: 2 // also above things that a page shows over itself
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: root.height > 1.8 * root.width ? 52 : 32 } // clear of a tall phone's edge
        width: root.buttonWidth; height: 96
        text: "Continue"
        enterKey: true
        escapeKey: true // there is no way back
        sound: "next_step"
    }
}
