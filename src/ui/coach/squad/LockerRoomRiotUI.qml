import QtQuick
import Look

LargeDialog {
    title: "A boot has left the dressing room"
    accent: Theme.poor
    picture: "Sprites/GameEventIcon/quarrel"

    Paragraph { id: descriptionText; rank: "strong" }
    Fact { icon: "handshake"; label: "Peace"; text: "for three matches" }

    buttons: ActionButton { id: confirmBtn; icon: "meeting_room"; text: "Go in"; enterKey: true; sound: "" }
}
