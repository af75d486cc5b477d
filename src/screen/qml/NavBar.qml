import QtQuick
import Look

// The bar below the pages. NavTabs stand in it.
Overlay {
    id: root

    level: "bars"
    Accessible.role: Accessible.PageTabList
    keysBegin: {
        for (let i = 0; i < row.children.length; ++i)
            if (row.children[i].on) return row.children[i]
        return null
    }

    default property alias tabs: row.data
    property alias notice: notice.data // a message for all pages, in the gap below them

    Rectangle {
        anchors { left: parent.left; right: parent.right; bottom: parent.bottom }
        height: Theme.bar
        gradient: Gradient {
            GradientStop { position: 0; color: Theme.panelLight }
            GradientStop { position: 1; color: Theme.night }
        }
        MouseArea { anchors.fill: parent }
        Rectangle { width: parent.width; height: 2; color: Theme.edge }

        EvenRow { id: row; anchors.fill: parent }
        Item { id: notice; y: -12; width: parent.width; height: 34 }
    }
}
