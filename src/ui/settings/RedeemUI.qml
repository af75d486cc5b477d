import QtQuick
import Look

Dialog {
    title: "Redeem a code"
    accent: Theme.gold
    speaker: "Sprites/Mark/diamond"

    Paragraph { text: "Codes are worth diamonds. Each works once, like an offside trap." }
    InputBox { id: redeemCodeText; width: parent.width; placeholder: "Your code"; maximumLength: 64 }

    buttons: [
        ActionButton { id: cancelBtn; kind: "plain"; text: "Not now" },
        ActionButton { id: confirmBtn; text: "Redeem"; enterKey: true }
    ]
}
