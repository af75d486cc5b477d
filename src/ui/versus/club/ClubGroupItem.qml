import QtQuick
import Look

Choice {
    id: root

    width: parent ? parent.width : 664
    height: Theme.rowHeight(root, 104)

    component Badge: PictureChoice {
        property int number
        width: root.width / 6; height: root.height
        label: qsTr("Badge %1").arg(number)
    }

    Row {
        Badge { id: toggle1 }
        Badge { id: toggle2 }
        Badge { id: toggle3 }
        Badge { id: toggle4 }
        Badge { id: toggle5 }
        Badge { id: toggle6 }
    }
}
