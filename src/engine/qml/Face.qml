import QtQuick
import Look

// Who it is, before his name in a row.
Picture {
    readonly property bool isHead: parent && parent.line ? parent.line.heading : false // above faces

    width: isHead ? 56 : Math.min(56, parent ? parent.height - 8 : 56); height: width
    anchors.verticalCenter: parent ? parent.verticalCenter : undefined
}
