import QtQuick
import Look

Dialog {
    title: "A league among friends"
    accent: Theme.versus

    Paragraph { text: "Agree on six digits. All clubs that enrol with them play in one league; the rest of its places go to others." }
    InputBox { id: pswdText; width: parent.width; digits: true; maximumLength: 6; placeholder: "Six digits" }

    buttons: ActionButton { id: confirmBtn; icon: "vpn_key"; text: "Enrol"; enterKey: true }
}
