import QtQuick
import Look

Overlay {
    level: "notices"
    Accessible.role: Accessible.Graphic
}
