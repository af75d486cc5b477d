import QtQuick
import Look

Dialog {
    title: "Redeem a code"
    accent: Theme.gold
    speaker: "Sprites/Mark/diamond"

    Paragraph { text: "A code brings diamonds. Each works only once." }
    InputBox { id: redeemCodeText; width: parent.width; placeholder: "Your code"; maximumLength: 64 }

    buttons: [
        ActionButton { id: cancelBtn; kind: "plain"; text: "Not now" },
        ActionButton { id: confirmBtn; text: "Redeem"; enterKey: true }
    ]
}
