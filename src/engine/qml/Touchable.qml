import QtQuick
import Look

// What can be touched, whatever it looks like. It tells a screen reader what is written on it; where nothing is, `label`
// does. A ring shows that keys have found it, unless its look does.
TouchArea {
    id: area

    property string label
    property bool ring: !enterKey // Enter needs nobody to find that one
    readonly property bool found: activeFocus || Shared.enterIsNext && enterKey && !binding && interactable && enabled
    property Item shape: null // what is seen of it, where a finger needs more room than keys

    Accessible.ignored: !enabled // another screen lies over it
    Accessible.role: Accessible.Button
    Accessible.name: label || words
    Accessible.focusable: interactable
    Accessible.onPressAction: press()

    Loader {
        z: 1
        anchors.fill: area.shape || parent
        active: area.ring && area.activeFocus
        sourceComponent: Plate { radius: 12; color: "transparent"; edge: 3; edgeColor: Theme.text }
    }
}
