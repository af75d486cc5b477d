import QtQuick
import Look

// Shows where a scrolled area stands, while it moves; its lower end fades where there is more.
Plate {
    property Flickable area: parent
    readonly property real part: area.height / Math.max(area.contentHeight, 1)

    parent: area.parent // not scrolled along
    visible: area.visible && part < 1
    x: area.x + area.width + 2 // beside what is scrolled
    y: area.y + area.height * area.contentY / Math.max(area.contentHeight, 1)
    width: 6; radius: 3
    height: Math.max(area.height * part, 40)
    color: Theme.textSoft
    opacity: area.moving ? 0.8 : 0.25
    Behavior on opacity { NumberAnimation { duration: 200 } }

    Rectangle {
        parent: area.parent
        opacity: part < 1 && !area.atYEnd && area.visible && !area.whole ? 1 : 0 // whole rows stay as they are
        x: area.x; y: area.y + area.height - height
        width: area.width; height: 56
        gradient: Gradient {
            GradientStop { position: 0; color: Qt.rgba(Theme.panel.r, Theme.panel.g, Theme.panel.b, 0) }
            GradientStop { position: 1; color: Theme.panel }
        }
    }
}
