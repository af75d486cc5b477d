import QtQuick
import Look

// A goal on the line of a match: the home side's above, the guests' below.
Icon {
    property bool isHome: true
    property bool own: false
    property int minute: 0

    x: parent ? parent.width * minute / parent.length - width / 2 : 0
    y: isHome ? 0 : 26
    width: 22; height: 22
    name: "sports_soccer"
    size: 22
    color: own ? Theme.own : Theme.text
}
