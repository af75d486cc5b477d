import QtQuick
import Look

// A card that is as high as its items, which are placed one below the other.
Card {
    default property alias body: column.data
    property alias spacing: column.spacing

    width: parent ? parent.width : 640
    height: column.height + 2 * column.y

    Column {
        id: column
        x: Theme.inner; y: Theme.gap
        width: parent.width - 2 * x
        spacing: 10
    }
}
