import QtQuick
import Look

// Three honours side by side.
Row {
    width: parent ? parent.width : 664; height: 248
    spacing: (width - 3 * 208) / 2

    HonorItem { id: honorItem1 }
    HonorItem { id: honorItem2 }
    HonorItem { id: honorItem3 }
}
