import QtQuick
import Look

// A position, and how many footballers of the club play it.
Column {
    property bool isMissing: false
    property string position // its name

    width: 49

    Picture { id: icon; anchors.horizontalCenter: parent.horizontalCenter; width: 38; height: 38 }
    Caption {
        id: countText
        width: parent.width; height: 30
        font.bold: true
        color: parent.isMissing ? Theme.poor : Theme.text
        horizontalAlignment: Text.AlignHCenter
        Accessible.name: parent.position + ": " + text
    }
}
