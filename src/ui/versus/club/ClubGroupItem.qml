import QtQuick
import Look

Row {
    id: root

    width: parent ? parent.width : 664
    height: width / 6

    component Badge: PictureChoice { width: root.height; height: width }

    Badge { id: toggle1 }
    Badge { id: toggle2 }
    Badge { id: toggle3 }
    Badge { id: toggle4 }
    Badge { id: toggle5 }
    Badge { id: toggle6 }
}
