import QtQuick
import Look

// A painted picture, by its path: "Sprites/ClubIcon/101105".
Image {
    property string picture
    property bool grey: false

    source: picture && width > 0 ? "image://pictures/" + (grey ? "Materials/Grey/" : "") + picture : ""
    sourceSize: Qt.size(Math.round(width * Theme.pixels), Math.round(height * Theme.pixels))
    fillMode: Image.PreserveAspectFit
}
