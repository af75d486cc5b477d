import QtQuick
import Look

Dialog {
    id: root

    property string begins

    title: "A league among friends"
    accent: Theme.versus
    speaker: "groundsman"

    Paragraph { text: "Agree on six digits. All clubs that enrol with them play in one league; the rest of its places go to others." }
    Paragraph { rank: "strong"; color: Theme.gold; text: qsTr("It begins at %1. Whoever is late waits for the next one.").arg(root.begins) }
    InputBox { id: pswdText; width: parent.width; digits: true; maximumLength: 6; placeholder: "Six digits" }
    ServicePlace {
        id: place
        text: host ? qsTr("Your friends join you once with: ./play --service %1").arg(host)
            : [qsTr("You play on this computer, where friends cannot come. One of you starts:"), "build/bin/kickvale-service --host 0.0.0.0",
               qsTr("Then all of you start the game once with:"), "./play --service THAT-COMPUTER"].join("\n")
    }

    buttons: ActionButton { id: confirmBtn; icon: "vpn_key"; text: "Enrol"; enterKey: true }
}
