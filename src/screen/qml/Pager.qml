import QtQuick
import Look

// Two buttons that lead through pages of the same kind: seasons, leagues, the places of a bench.
Item {
    id: root

    property alias text: titleText.text
    property bool first: false // there is no page before this one
    property bool last: false

    width: parent ? parent.width : 600
    implicitHeight: Theme.touch

    IconButton { id: preBtn; icon: "chevron_left"; label: "Previous"; interactable: !root.first }
    Caption { id: titleText; anchors.centerIn: parent; width: parent.width - 2 * Theme.touch; rank: "strong"; horizontalAlignment: Text.AlignHCenter }
    IconButton { id: nextBtn; anchors.right: parent.right; icon: "chevron_right"; label: "Next"; interactable: !root.last }
}
