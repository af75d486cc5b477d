import QtQuick
import Look

ActionButton {
    id: btn

    property bool isOn: false // a switch

    width: parent ? (parent.width - parent.spacing) / 2 : 300; height: 76
    kind: isOn ? "danger" : "plain"
    rank: "body"
    sound: ""
}
