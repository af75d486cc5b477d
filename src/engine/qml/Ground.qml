import QtQuick
import Look

// The stands of a ground behind a page. In a wide window they go on to both sides.
Item {
    id: root

    property string picture

    width: parent ? parent.width : 720

    component Part: Picture { width: root.width; height: root.height; picture: root.picture; fillMode: Image.Stretch }
    Part {}
    Part { visible: Theme.side > 0; x: -root.width; mirror: true }
    Part { visible: Theme.side > 0; x: root.width; mirror: true }
}
