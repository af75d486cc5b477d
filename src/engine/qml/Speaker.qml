import QtQuick
import Look

// Who speaks in a dialog rises above its card: "agent", "doctor", "chemist", "board", "lawyer", "treasurer", "coach",
// "groundsman", or what SpeakerOf says of a real coach. What it is about may stand there too, in a light of its own:
// "Sprites/Object/boot".
Picture {
    id: root

    property string who
    property bool lit: true // a thing that is good news
    readonly property bool isThing: who.startsWith("Sprites/")

    visible: who
    opacity: enabled ? 1 : 0 // he makes room for whoever stands on the next screen
    x: (parent.width - width) / 2
    y: 6 - height
    width: isThing ? 240 : 288; height: width
    picture: !who || isThing ? who : "Sprites/Speaker/" + who

    Picture { visible: root.isThing && root.lit; z: -1; anchors.centerIn: parent; width: 420; height: width; picture: visible ? "Sprites/Light/gold" : "" }
}
