import QtQuick
import Look

// Who takes a penalty, and how it went.
Item {
    id: root

    property alias odd: stripe.odd

    width: parent ? parent.width : 310
    height: 64

    Stripe { id: stripe; anchors.fill: parent }
    Caption { id: roleText; x: 12; width: 40; height: parent.height; rank: "tiny" }
    Caption { id: nameText; x: 56; width: parent.width - 120; height: parent.height }
    Picture { id: goalImage; visible: false; anchors { right: parent.right; rightMargin: 12; verticalCenter: parent.verticalCenter } width: 40; height: 40; picture: "Sprites/Battle/goal_1" }
    Icon { id: loseGoalImage; visible: false; anchors { right: parent.right; rightMargin: 12; verticalCenter: parent.verticalCenter } width: 40; height: 40; name: "close"; color: Theme.poor }
}
