import QtQuick
import Look

Dialog {
    title: "The door is still locked"
    speaker: coachTip.visible ? "board" : "coach"

    Paragraph { id: coachTip; text: "Nobody gives his club to a stranger. Play one season as a footballer, and you may try your luck as a coach." }
    Paragraph { id: versusTip; text: "The versus mode is closed just now. The groundsman has gone off with the key." }

    buttons: [ ActionButton { id: confirmBtn; text: "All right"; enterKey: true; sound: "start_btn" } ]
}
