import QtQuick
import Look

// Who it is, before his name in a row.
Picture {
    width: Math.min(56, parent ? parent.height - 8 : 56); height: width
    anchors.verticalCenter: parent ? parent.verticalCenter : undefined
}
