import QtQuick
import Look

// A person's portrait on the colours of a side, at the start of a card: `Bust { id: portrait;
// side: clubIcon.picture }`.
Item {
    id: root

    property string picture // the portrait
    property string side

    x: 2
    width: Math.round(height * 1.25); height: parent.height

    Colours { atStart: true; side: root.side; x: 0; width: root.width }
    Picture {
        anchors.bottom: parent.bottom
        anchors.bottomMargin: 2
        width: root.height - 6; height: width
        picture: root.picture ? "Sprites/Bust/" + root.picture.split("/").pop() + (root.side ? "/" + root.side : "") : ""
    }
}
