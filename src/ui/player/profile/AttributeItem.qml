import QtQuick
import Look

Column {
    width: 66

    Caption { id: figureText; x: 3; width: parent.width - 2 * x; height: 38; rank: "strong"; color: Theme.gold; horizontalAlignment: Text.AlignHCenter }
    Caption { id: nameText; width: parent.width; height: 26; rank: "tiny"; horizontalAlignment: Text.AlignHCenter }
}
