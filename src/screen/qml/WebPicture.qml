import QtQuick
import Look

// A picture by its address on the web, or a painted one by its path. `instead` is shown until it is loaded,
// and when it cannot be loaded.
Item {
    id: root

    property string picture
    property string instead: "Sprites/Portrait/1"
    readonly property bool isWeb: picture.startsWith("http")

    Picture {
        anchors.fill: parent
        visible: web.status !== Image.Ready
        picture: root.isWeb || !root.picture ? root.instead : root.picture
    }
    Image {
        id: web
        anchors.fill: parent
        source: root.isWeb && width > 0 ? "image://web/" + Qt.btoa(root.picture) : ""
        sourceSize: Qt.size(Math.round(width * Theme.pixels), Math.round(height * Theme.pixels))
        fillMode: Image.PreserveAspectCrop
    }
}
