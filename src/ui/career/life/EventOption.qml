import QtQuick
import Look

ActionButton {
    id: btn
    property bool odd: false
    width: parent ? parent.width : 600
    kind: "plain"
    wraps: true
    binding: true // nobody pays for an answer that he has not seen chosen
}
