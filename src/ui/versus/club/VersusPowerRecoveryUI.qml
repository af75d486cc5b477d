import QtQuick
import Look

Dialog {
    id: root

    title: "A day off"
    accent: Theme.fair
    speaker: "doctor"

    Paragraph { id: playerName; rank: "strong" }
    Gauge { id: stamina; label: "Stamina"; color: fill < 0.5 ? Theme.low : fill < 0.8 ? Theme.fair : Theme.good }
    Paragraph { rank: "small"; text: "He sleeps until noon and is as good as new. It is free, and he misses nothing." }

    buttons: ActionButton { id: recoverBtn; icon: "hotel"; text: "Send him to bed"; enterKey: true; sound: "normal_btn_click" }
}
