import QtQuick
import Look

// Who speaks in a dialog rises above its card: "agent", "doctor", "chemist", "board", "lawyer", "coach", "groundsman", or what SpeakerOf says of a
// real coach.
Picture {
    property string who

    visible: who
    x: (parent.width - width) / 2
    y: 6 - height
    width: 288; height: width
    picture: who ? "Sprites/Speaker/" + who : ""
}
