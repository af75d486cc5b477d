import QtQuick
import Look

// A list below its head: `head: OfferRow { heading: true }`, and a ListArea that fills the rest.
Item {
    property alias head: headPlace.data
    default property alias list: listPlace.data

    Item { id: headPlace; width: parent.width; height: childrenRect.height }
    Item { id: listPlace; anchors { left: parent.left; right: parent.right; top: headPlace.bottom; bottom: parent.bottom } }
}
