import QtQuick
import Look

// Shows how far an area is scrolled, and lets its ends fade out where something is cut.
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

    component Dusk: Rectangle {
        parent: area.parent
        visible: part < 1 && area.visible && height > 0
        x: area.x
        width: area.width
    }
    Dusk {
        y: area.y
        height: area.atYBeginning ? 0 : Math.min(area.cutAbove ?? 28, 28)
        gradient: Gradient {
            GradientStop { position: 0; color: Theme.panel }
            GradientStop { position: 1; color: Qt.rgba(Theme.panel.r, Theme.panel.g, Theme.panel.b, 0) }
        }
    }
    Dusk {
        y: area.y + area.height - height
        height: area.atYEnd ? 0 : Math.min(area.cutBelow ?? 56, 56)
        gradient: Gradient {
            GradientStop { position: 0; color: Qt.rgba(Theme.panel.r, Theme.panel.g, Theme.panel.b, 0) }
            GradientStop { position: 1; color: Theme.panel }
        }
    }
}
