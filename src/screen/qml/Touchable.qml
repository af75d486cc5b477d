import QtQuick
import Look

// The base of everything that can be touched; it has no look of its own. A screen reader reads `label`, or else the
// texts on it. A ring shows that it has the keyboard focus, unless its look does.
TouchArea {
    id: area

    property string label
    property bool ring: !enterKey // the button that Enter presses needs none
    readonly property bool found: activeFocus || Shared.enterIsNext && enterKey && !binding && interactable && enabled
    property Item shape: null // the visible part, when the area that takes touches is larger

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
