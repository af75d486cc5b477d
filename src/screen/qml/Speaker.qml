import QtQuick
import Look

// The person who speaks in a dialog, above its card: "agent", "doctor", "chemist", "board", "lawyer", "treasurer",
// "coach", "groundsman", or what SpeakerOf returns for a real coach. It can also be the thing that the dialog is about,
// in a light of its own: "Sprites/Object/boot".
Picture {
    id: root

    property string who
    property bool lit: true // the thing is good news, so light falls on it
    readonly property bool isThing: who.startsWith("Sprites/")

    visible: who
    opacity: enabled ? 1 : 0 // hidden while another screen covers the dialog, which may have its own speaker
    x: (parent.width - width) / 2
    y: 6 - height
    width: isThing ? 240 : 288; height: width
    picture: !who || isThing ? who : "Sprites/Speaker/" + who

    Picture { visible: root.isThing && root.lit; z: -1; anchors.centerIn: parent; width: 420; height: width; picture: visible ? "Sprites/Light/gold" : "" }
}
