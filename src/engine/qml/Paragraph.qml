import QtQuick
import Look

// Text that runs over several lines, as wide as what it stands in.
Caption {
    width: parent ? parent.width : implicitWidth
    wrapMode: Text.Wrap
    lineHeight: 1.1
    horizontalAlignment: Text.AlignHCenter
}
