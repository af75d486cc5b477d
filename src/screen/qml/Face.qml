import QtQuick
import Look

// A person's face before the name in a row.
Picture {
    // in the table's head, above the faces
    readonly property bool isHead: parent && parent.line ? parent.line.heading : false

    width: isHead ? 56 : Math.min(56, parent ? parent.height - 8 : 56); height: width
    anchors.verticalCenter: parent ? parent.verticalCenter : undefined
}
