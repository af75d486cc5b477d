import QtQuick
import Look

// The doctor of a versus club. What she asks falls with the time that she saves.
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
