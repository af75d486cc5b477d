import QtQuick
import Look

LargeDialog {
    property int week: 0

    title: Theme.oneOf(["A boot flies past the door", "They can be heard outside", "Mind your head", "Nobody has hung up his boots",
                        "The boots are off, and in the air"], week)
    accent: Theme.poor
    scene: DressingRoom {
        id: room
        Picture { x: parent.width * 0.6; y: 8; width: 96; height: 96; rotation: -38; picture: "Sprites/Object/boot" }
    }

    Paragraph { id: descriptionText; rank: "strong" }

    buttons: ActionButton { id: confirmBtn; icon: "meeting_room"; text: "Go in"; enterKey: true; sound: "" }
}
