import QtQuick
import Look

Dialog {
    title: "The door is still locked"

    Paragraph { id: coachTip; text: "Nobody gives his club to a stranger. Play one season as a footballer, and you may try your luck as a coach." }
    Paragraph { id: versusTip; text: "The versus mode opens when the other clubs have found their boots." }

    buttons: [ ActionButton { id: confirmBtn; text: "All right"; enterKey: true } ]
}
