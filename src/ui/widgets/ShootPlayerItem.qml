import QtQuick
import Look

// A footballer who takes a penalty, and its result.
Item {
    id: root

    property alias odd: stripe.odd

    width: parent ? parent.width : 310
    height: parent && parent.rowHeight || 64

    Stripe { id: stripe; anchors.fill: parent }
    Picture { id: face; x: 8; anchors.verticalCenter: parent.verticalCenter; width: 52; height: 52 }
    Column {
        x: 70; anchors.verticalCenter: parent.verticalCenter
        width: parent.width - x - 56
        Caption { id: nameText; width: parent.width; Squeeze.room: width; height: 32; font.bold: true; rank: "small"; color: Theme.text }
        Caption { id: roleText; height: 26; rank: "tiny" }
    }
    component Mark: Item { anchors { right: parent.right; rightMargin: 10; verticalCenter: parent.verticalCenter } width: 40; height: 40 }
    Mark { id: goalImage; visible: false; Picture { anchors.fill: parent; picture: "Sprites/Battle/goal_1" } }
    Mark { id: loseGoalImage; visible: false; Icon { anchors.fill: parent; name: "close"; size: 40; color: Theme.poor } }
}
