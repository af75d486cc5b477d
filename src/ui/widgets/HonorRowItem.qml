import QtQuick
import Look

// Three honours side by side; fewer stand in the middle.
Row {
    readonly property int count: Theme.cells(this).length

    width: parent ? parent.width : 664; height: 248
    spacing: (width - 3 * 208) / 2
    leftPadding: (3 - count) * (208 + spacing) / 2

    HonorItem { id: honorItem1 }
    HonorItem { id: honorItem2 }
    HonorItem { id: honorItem3 }
}
