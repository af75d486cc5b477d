import QtQuick
import Look

// The board has counted.
Splash {
    id: root

    property bool success: false
    property string target

    title: success ? "Kept your word" : "They had hoped for more"
    text: target
    coins: success

    Chip {
        visible: root.success
        anchors.horizontalCenter: parent.horizontalCenter
        y: root.stage.y + root.stage.height - 8
        width: bonusText.implicitWidth + 96; height: 64
        color: Theme.sunken
        Icon { x: 24; height: parent.height; name: "payments"; size: 32; color: Theme.gold }
        Caption { id: bonusText; x: 68; height: parent.height; rank: "strong"; color: Theme.gold }
    }
}
