import QtQuick
import Look

Picture { width: 44; height: 44; anchors.centerIn: parent }
