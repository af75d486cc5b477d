import QtQuick
import Look

// The pitch of a line-up, the own goal below. Boxes and cards are placed on it.
Item {
    default property alias places: field.data

    implicitWidth: 664; implicitHeight: 740

    Shadow { depth: 14 }
    // not painted before it is in a window
    Picture { id: field; anchors.fill: parent; picture: Window.window ? "Sprites/Background/pitch" : ""; fillMode: Image.Stretch }
}
