import QtQuick
import Look

// A price to type, between two buttons that make it smaller and larger.
Item {
    width: parent ? parent.width : 560; height: Theme.touch

    IconButton { id: downBtn; icon: "remove"; label: "Less" }
    InputBox {
        id: priceField
        x: Theme.touch + 4
        width: parent.width - 2 * x
        digits: true
        isSum: true
        maximumLength: 10
        placeholder: "Price"
    }
    IconButton { id: upBtn; anchors.right: parent.right; icon: "add"; label: "More" }
}
