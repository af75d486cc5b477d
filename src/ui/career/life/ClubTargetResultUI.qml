import QtQuick
import Look

// Whether the season target was reached.
Splash {
    id: root

    property bool success: false
    property string target
    property bool isJudged: false // a coach can lose his job for it

    property string side // badge of the player's club; a scene in a stadium shows that club's own

    picture: side && ["target_missed", "coach_target_reached"].includes(scene) ? side.replace("/ClubIcon/", "/ClubStadium/")
                                                                               : scene ? "Sprites/Splash/" + scene : ""
    title: success ? qsTr("Kept your word") : qsTr("They had hoped for more")
    text: target
    coins: success

    component Effect: Chip {
        anchors.horizontalCenter: parent.horizontalCenter
        y: root.stage.y + root.stage.height - 8
        height: 64
        color: Theme.sunken
    }
    Effect {
        visible: root.success
        width: bonusText.implicitWidth + 96
        Icon { x: 24; height: parent.height; name: "payments"; size: 32; color: Theme.gold }
        Caption { id: bonusText; x: 68; height: parent.height; rank: "strong"; color: Theme.gold }
    }
    Effect {
        visible: !root.success && root.isJudged
        width: Math.min(warning.implicitWidth + 96, parent.width)
        Icon { x: 24; height: parent.height; name: "warning"; size: 32; color: Theme.poor }
        Caption { id: warning; x: 68; width: parent.width - 96; height: parent.height; rank: "small"; font.bold: true; color: Theme.poor; text: "Three matches without a win may cost your job" }
    }
}
