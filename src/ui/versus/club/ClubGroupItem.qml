import QtQuick
import Look

Choice {
    id: root

    width: parent ? parent.width : 664
    height: width / 6

    component Badge: PictureChoice {
        property int number
        width: root.height; height: width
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
