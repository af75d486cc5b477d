import QtQuick
import Look

// A list below its head: `head: OfferRow { heading: true }`, and a ListArea that fills the rest. Without rows the head
// is hidden, and an Empty can say why there are none.
Item {
    id: root

    property alias head: headPlace.data
    property bool keepsHead: false // shows the head also without rows, because other rows below the table need it
    default property alias list: listPlace.data
    readonly property Item rows: Array.from(listPlace.children).find(child => child instanceof ListArea) || null

    Item { id: headPlace; visible: root.keepsHead || !root.rows || root.rows.count !== 0; width: parent.width; height: childrenRect.height }
    Item { id: listPlace; anchors { left: parent.left; right: parent.right; top: headPlace.bottom; bottom: parent.bottom } }
}
