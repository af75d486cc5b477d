import QtQuick
import Look

// The base of everything that a touch switches on and off.
SwitchArea {
    property string label

    Accessible.ignored: !enabled // another screen lies over it
    Accessible.role: Accessible.CheckBox
    Accessible.name: label || words
    Accessible.focusable: interactable
    Accessible.checkable: true
    Accessible.checked: on
    Accessible.onPressAction: press()
    Accessible.onToggleAction: press()
}
