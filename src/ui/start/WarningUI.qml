import QtQuick
import Look

Dialog {
    title: "Not open yet"
    speaker: coachTip.visible ? "board" : "coach"

    Paragraph { id: coachTip; text: "Play one season as a footballer first. Then you can begin as a coach." }
    Paragraph { id: versusTip; text: "The versus mode cannot be played at the moment. Try again later." }

    buttons: [ ActionButton { id: confirmBtn; text: "All right"; enterKey: true; sound: "start_btn" } ]
}
