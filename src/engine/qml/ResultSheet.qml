import QtQuick
import Look

// What a turn has brought: a full page in the colour of its competition, with one button that leads on.
Overlay {
    id: root

    level: "results"

    property string competition: "league" // or continental, world_cup, versus
    property alias title: titleText.text
    property alias buttonText: nextBtn.text
    default property alias body: page.data

    Accessible.name: titleText.text

    entry: FadeInTransition {}
    exit: FadeOutTransition { duration: 0.15 }

    Backdrop { place: root.competition; dim: 0.15 }
    MouseArea { anchors.fill: parent }

    Caption {
        id: titleText
        x: Theme.margin; y: 24
        width: parent.width - 2 * x; height: 72
        rank: "title"
        horizontalAlignment: Text.AlignHCenter
    }
    Item {
        id: page
        anchors {
            left: parent.left; right: parent.right; top: titleText.bottom; bottom: nextBtn.top
            margins: Theme.margin; topMargin: 8; bottomMargin: Theme.gap
        }
    }
    ActionButton {
        id: nextBtn
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 32 }
        width: 420; height: 96
        text: "Continue"
        enterKey: true
        sound: "next_step"
    }
}
