import QtQuick
import Look

// The back of a shirt, with name and number.
Item {
    id: root

    property string picture
    property string name
    property string number
    property bool isTurkish: false // in a Turkish game, the capital of "i" in his name is "İ"
    property bool pale: false // a white shirt, which needs dark letters

    height: width

    component Letters: Caption {
        anchors.horizontalCenter: parent.horizontalCenter
        color: root.pale ? Theme.ink : Theme.text
        style: root.pale ? Text.Normal : Text.Outline
        styleColor: Theme.ink
        minimumPixelSize: 6 // may be too small to read, as it is part of a picture
        horizontalAlignment: Text.AlignHCenter
    }

    Picture { anchors.fill: parent; picture: root.picture }
    Letters {
        y: parent.height * 0.24; width: parent.width * 0.46; height: parent.height * 0.11
        rank: "title"
        text: root.isTurkish ? Typesetter.capitals(root.name) : root.name.toUpperCase()
        spoken: root.name
        font.pixelSize: Math.round(root.width * 0.088)
    }
    Letters { y: parent.height * 0.35; height: parent.height * 0.42; rank: "huge"; text: root.number; font.pixelSize: Math.round(root.width * 0.4) }
}
