import QtQuick
import Look

// Explains the mark at the badges of clubs that people lead.
Caption {
    width: Math.min(implicitWidth, 640); height: 28; leftPadding: 30
    Squeeze.room: 640 - leftPadding
    rank: "tiny"
    Picture { y: 3; width: 22; height: 22; picture: "Sprites/Mark/led" }
}
