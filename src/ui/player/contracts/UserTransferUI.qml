import QtQuick
import Look

Dialog {
    title: "Look for another club?"
    accent: Theme.good

    Picture { width: parent.width; height: width * 0.5; picture: "Sprites/GameEventIcon/agent"; fillMode: Image.PreserveAspectCrop }
    Paragraph { text: "Your agent will ring around. The better your last matches, the more clubs pick up." }
    Paragraph { rank: "small"; color: Theme.fair; text: "Your own club will hear of it, and like you less." }

    buttons: [
        ActionButton { id: confirmBtn; text: "Ring around"; icon: "call"; enterKey: true }
    ]
}
