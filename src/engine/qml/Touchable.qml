import QtQuick
import Look

// What can be touched, whatever it looks like. It tells a screen reader what is written on it; where nothing is, `label`
// does.
TouchArea {
    property string label

    Accessible.ignored: !enabled // another screen lies over it
    Accessible.role: Accessible.Button
    Accessible.name: label || words
    Accessible.focusable: interactable
    Accessible.onPressAction: press()
}
