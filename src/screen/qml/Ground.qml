import QtQuick
import Look

// The stands of a ground behind a page. In a wide window they go on to both sides.
Item {
    id: root

    property string picture

    width: parent ? parent.width : 720

    Repeater {
        model: 2 * Math.ceil(Theme.side / 720) + 1 // not from `width`, which is 0 for a moment while the window changes
        Picture {
            required property int index
            readonly property int aside: index % 2 ? (index + 1) / 2 : -index / 2
            x: aside * root.width; width: root.width; height: root.height
            picture: root.picture
            fillMode: Image.Stretch
            mirror: aside % 2
        }
    }
}
