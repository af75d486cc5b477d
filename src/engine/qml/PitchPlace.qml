import QtQuick
import Look

// A place of a line-up, for one PlayerCard. `hot` while a card is held over it.
DropBox {
    property bool hot: false

    width: 108; height: 153

    Plate {
        anchors.fill: parent
        radius: 14
        color: "#300B1526"
        edge: parent.hot ? 4 : 2
        edgeColor: parent.hot ? Theme.gold : "#70FFFFFF"
    }
}
