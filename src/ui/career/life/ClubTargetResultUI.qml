import QtQuick
import Look

// Whether the season target was reached.
Splash {
    id: root

    property bool success: false
    property string target
    property string side // badge of the player's club; a scene in a stadium shows that club's own

    picture: side && ["target_missed", "coach_target_reached"].includes(scene) ? side.replace("/ClubIcon/", "/ClubStadium/")
                                                                               : scene ? "Sprites/Splash/" + scene : ""
    title: success ? qsTr("Kept your word") : qsTr("They had hoped for more")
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
