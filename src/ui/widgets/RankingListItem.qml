import QtQuick
import Look

// A career among the best of all players. `columns` names what is counted.
TableRow {
    id: root

    property int medal: 0
    property bool showsFlag: true
    property var columns: ["Titles", "Goals", "Assists"]

    height: heading ? 36 : 76
    spacing: 10

    Cell {
        id: rankTxt
        title: "#"
        width: 64
        Picture { anchors.centerIn: parent; width: 56; height: 56; picture: root.medal ? "Sprites/Mark/medal_" + root.medal : "" }
    }
    WebPicture { id: profileImg; visible: true; width: 56; height: 56; opacity: root.heading ? 0 : 1; anchors.verticalCenter: parent.verticalCenter }
    Cell { id: nameTxt; title: "Footballer"; fills: true; font.bold: !root.heading }
    Picture { id: nationFlag; visible: root.showsFlag; width: 44; height: 44; anchors.verticalCenter: parent.verticalCenter }
    Cell { id: valueTxt1; title: root.columns[0]; width: 80; rank: "strong" }
    Cell { id: valueTxt2; title: root.columns[1]; width: 80 }
    Cell { id: valueTxt3; title: root.columns[2]; width: 80 }
}
