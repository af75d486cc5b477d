import QtQuick
import Look

// A symbol of the font Material Icons, by its name.
Text {
    property string name
    property real size: 40

    text: name
    color: Theme.text
    textFormat: Text.PlainText
    font.family: "Material Icons"
    font.pixelSize: size
    horizontalAlignment: Text.AlignHCenter
    verticalAlignment: Text.AlignVCenter
}
