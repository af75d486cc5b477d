import QtQuick
import Look

// The doctor heals an injury for coins. The price falls with the time that is left.
Dialog {
    id: root

    property string price
    property bool lacks: false // coins

    title: "The doctor"
    accent: Theme.poor
    speaker: "doctor"

    Paragraph { rank: "strong"; text: "“He could play today. The longer you wait, the less I ask.”" }
    Paragraph { text: qsTr("By himself he is fit in %1").arg(countDown.text) }
    Caption { id: countDown; visible: false }
    Paragraph { visible: root.lacks; rank: "small"; color: Theme.fair; text: "You have too few coins. He also recovers by himself." }

    buttons: ActionButton { id: treatBtn; icon: "paid"; text: qsTr("Treat him: %1").arg(root.price); interactable: !root.lacks; enterKey: true; sound: "normal_btn_click" }
}
