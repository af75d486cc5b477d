import QtQuick
import Look

// Whoever leads a list stands at the start of his row in person, before the colours of his side.
Item {
    id: root

    property string face // as the other rows show it
    property string side

    width: Math.round(height * 1.2); height: parent.height

    Colours { atStart: true; width: root.width; side: root.visible ? root.side : "" }
    Picture { x: 6; y: root.height - height; width: root.height - 4; height: width; picture: root.visible ? root.face.replace("/Face/", "/Bust/") : "" }
}
