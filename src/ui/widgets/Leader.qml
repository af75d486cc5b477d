import QtQuick
import Look

// The start of the first row in a list: a large portrait before the colours of his side.
Item {
    id: root

    property string face // the same picture as in the other rows
    property string side

    width: Math.round(height * 1.2); height: parent.height

    Colours { atStart: true; width: root.width; side: root.visible ? root.side : "" }
    Picture { x: 6; y: root.height - height; width: root.height - 4; height: width; picture: root.visible ? root.face.replace("/Face/", "/Bust/") : "" }
}
