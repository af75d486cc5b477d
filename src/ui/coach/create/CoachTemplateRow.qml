import QtQuick
import Look

// A retired footballer of this device.
TableRow {
    id: root

    height: heading ? 36 : 104
    spacing: 8

    Picture { id: portrait; width: 72; height: root.heading ? 1 : 72; anchors.verticalCenter: parent.verticalCenter }
    NameCell { id: nameText; title: "Footballer" }
    Cell { id: fansText; title: "Fans"; width: 112; rank: "small" }
    Cell { id: moneyText; title: "Money"; width: Theme.sumWidth(); rank: "small" }
    Cell { id: honorText; title: "Honours"; width: 92; rank: "small" }

    data: Touchable { id: btn; visible: !root.heading; anchors.fill: parent; label: qsTr("Choose %1").arg(nameText.text); sound: "" }
}
