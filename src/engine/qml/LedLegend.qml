import QtQuick
import Look

// What the mark at a badge means.
Caption {
    height: 28; leftPadding: 30
    rank: "tiny"
    Picture { y: 3; width: 22; height: 22; picture: "Sprites/Mark/led" }
}
