import QtQuick
import Look

Overlay {
    level: "notices"
}
