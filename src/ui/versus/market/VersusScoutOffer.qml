import QtQuick
import Look

// A footballer whom a scout has found, and his price.
VersusScountPlayerItem {
    id: player

    width: parent ? parent.width : 664
    height: parent ? parent.cardHeight : 150
    endWidth: 200

    ActionButton { id: signBtn; anchors.fill: parent; icon: "payments"; label: qsTr("Sign him for %1").arg(text); sound: "normal_btn_click" }
    Chip { id: signedLabel; anchors.centerIn: parent; icon: "check"; text: "Signed"; color: Theme.sunken; textColor: Theme.own; edge: signBtn.activeFocus ? 2 : 0; edgeColor: Theme.text }
}
