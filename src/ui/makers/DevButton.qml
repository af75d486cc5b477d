import QtQuick
import Look

ActionButton {
    id: btn

    width: parent ? (parent.width - parent.spacing) / 2 : 300; height: 76
    kind: "plain"
    rank: "body"
    sound: ""
}
