import QtQuick
import Look

// A shelf for up to three honours, which stand in its middle.
Item {
    id: root

    width: parent ? parent.width : 664; height: Theme.rowHeight(root, 262)

    Plate {
        anchors { left: parent.left; right: parent.right; bottom: parent.bottom; leftMargin: -10; rightMargin: -10 }
        height: 20; radius: 5
        color: "#A8703F"; toColor: "#6B4226"
        edge: 1; edgeColor: "#C99460"
    }
    Row { // an empty shelf holds a boot, a ball and a whistle
        visible: row.count === 0
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 12 }
        spacing: 40
        Repeater {
            model: ["boot", "ball", "whistle"]
            Picture { required property string modelData; width: 168; height: 168; picture: "Sprites/Object/" + modelData }
        }
    }
    Row {
        id: row

        readonly property int count: Theme.cells(this).length

        width: parent.width; height: parent.height - 14
        spacing: (width - 3 * 208) / 2
        leftPadding: (3 - count) * (208 + spacing) / 2

        HonorItem { id: honorItem1 }
        HonorItem { id: honorItem2 }
        HonorItem { id: honorItem3 }
    }
}
