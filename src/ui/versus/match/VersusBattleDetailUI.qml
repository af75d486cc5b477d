import QtQuick
import Look

MatchSheet {
    id: root

    property string reason // what decided it for the player's club
    property int match

    buttonText: "Close"

    Card {
        visible: root.reason
        width: parent.width; height: root.reason ? 56 : 0
        MatchReason { x: 16; width: parent.width - 2 * x; height: parent.height; reason: root.reason; match: root.match; horizontalAlignment: Text.AlignHCenter }
    }
}
